import { Injectable } from '@angular/core';

/** What the phone says of itself; a browser answers with what it knows. */
@Injectable({ providedIn: 'root' })
export class DeviceInfo {
  async describe() {
    const { Device } = await import('@capacitor/device');
    const [info, id] = await Promise.all([Device.getInfo(), Device.getId()]);
    return { OSVersion: info.osVersion, DeviceName: info.model, UUID: id.identifier };
  }
}
