import { Injectable } from '@angular/core';

/** Watches the phone's connection. */
@Injectable({ providedIn: 'root' })
export class DeviceNetwork {
  /** Runs whenever the connection comes or goes, with "offline" or "online". */
  async watch(changed: (type: 'offline' | 'online') => void) {
    const { Network } = await import('@capacitor/network');
    await Network.addListener('networkStatusChange', (status) =>
      changed(status.connected ? 'online' : 'offline'),
    );
  }
}
