/**
 * Makes every picture of the app at its path under public/: `node scripts/pictures.mjs`.
 *
 * A tile's picture is an icon of the open set in node_modules/ionicons on a soft square. Its colour tells the
 * subject, wherever that subject turns up; a mark in the corner tells what one does with it there.
 * Larger pictures are drawings in scripts/pictures/. One of them becomes a JPEG, which takes a browser.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';
import { browser } from './browser.mjs';

/**
 * One colour for each subject, in hex because it is pasted as it stands into the SVG, once for the
 * icon, once for the square and once for the mark's disc.
 */
const money = '#1b7f4d';
const labour = '#c2570c';
const stores = '#946200';
const machines = '#1d63b3';
const quality = '#6b3fc4';
const safety = '#c5322b';
const planning = '#0a7882';
const business = '#a82f78';
const office = '#465a72';

/**
 * These subjects borrow the colour of another: a new green for money changes the leave tiles too.
 * Give one a value of its own here to part them; the tables below need no change.
 */
const leave = money;
const punches = labour;
const duty = machines;
const travel = quality;
const employment = business;

/** The marks, drawn in a circle of radius 20. */
const marks = {
  approve: '<path d="M-9 1l6 7L9-7"/>',
  add: '<path d="M-9 0H9M0-9V9"/>',
  remind: '<path d="M0-10V2M0 9.500v.01"/>',
  refuse: '<path d="M-7-7L7 7M7-7L-7 7"/>',
  report: '<path d="M-8 8V1M0 8V-8M8 8V-3"/>',
  person: '<circle cy="-5" r="3"/><path d="M-7 9c0-5 3-7 7-7s7 2 7 7"/>',
};

/** Folder: { file: [icon, colour, mark] } */
const tiles = {
  'assets/iconset/approvals': {
    'bill.png': ['receipt', office, 'approve'],
    'checkout.png': ['receipt', money, 'approve'],
    'checkout1.png': ['cube', stores, 'approve'],
    'clock1.png': ['speedometer', planning],
    'combo-chart.png': ['stats-chart', machines],
    'construction.png': ['hammer', labour, 'approve'],
    'dailyProgress.png': ['trending-up', planning],
    'goals.png': ['flag', planning],
    'help.png': ['help-buoy', office],
    'invoice.png': ['wallet', labour, 'approve'],
    'invoice1.png': ['people', labour, 'approve'],
    'maintenance.png': ['cube', stores, 'approve'],
    'purchaseOrder.png': ['cart', money, 'approve'],
    'rateContract.png': ['pricetags', money, 'approve'],
    'ticket-purchase.png': ['cart', money, 'approve'],
    'wear-safety-helmet1.png': ['ribbon', quality, 'remind'],
    'work.png': ['pricetags', money, 'approve'],
    'workers.png': ['helmet', safety, 'remind'],
  },
  'assets/iconset/policies': {
    'document.png': ['book', employment],
    'planner2.png': ['sunny', stores],
  },
  'assets/iconset/reports': {
    'attendance.png': ['file-tray-stacked', stores, 'report'],
    'check.png': ['layers', stores, 'report'],
    'man-power.png': ['people', labour, 'report'],
    'siteobservationquality.png': ['eye', quality, 'report'],
  },
  'assets/iconset/transactions': {
    'Directory.png': ['storefront', business],
    'Routing-Checklist.png': ['checkbox', safety],
    'activity_Timesheet.png': ['hourglass', business],
    'address-book.png': ['storefront', business],
    'brick-wall.png': ['grid', labour],
    'company-master.png': ['business', business],
    'company_Master.png': ['business', business],
    'cycletime1.png': ['stopwatch', planning],
    'iconNCQuality.png': ['ribbon', quality, 'refuse'],
    'iconNCSafety.png': ['helmet', safety, 'refuse'],
    'labourers1.png': ['people', labour],
    'lead-profile.png': ['person-add', business],
    'lead_profile.png': ['person-add', business],
    'literature.png': ['document-text', machines],
    'logbook1.png': ['document-text', machines],
    'logout.png': ['log-out', office],
    'manpower2.png': ['people', labour, 'report'],
    'masterStock3.png': ['file-tray-stacked', stores, 'report'],
    'materialindent1.png': ['cube', stores],
    'meeting.png': ['chatbubbles', office],
    'planner.png': ['calendar-number', planning],
    'pm_ServiceRequest.png': ['construct', machines],
    'project.png': ['rocket', business],
    'purchase-order.png': ['basket', stores],
    'quality.png': ['eye', quality],
    'qualityCheckList1.png': ['checkbox', quality],
    'qualitySiteObservation.png': ['eye', quality],
    'request-service.png': ['desktop', office],
    'requisitionSlip1.png': ['basket', stores],
    'routine_Checklist.png': ['checkbox', safety],
    'safety-hat.png': ['eye', safety],
    'safetySiteObservation.png': ['eye', safety],
    'service_Request.png': ['desktop', office],
    'soccer-ball.png': ['hourglass', business],
    'stockregister1.png': ['layers', stores, 'report'],
    'support.png': ['construct', machines],
    'task.png': ['checkmark-done', office],
    'test-passed.png': ['checkbox', quality],
    'time.png': ['stopwatch', planning],
    'upcoming_Projects.png': ['rocket', business],
    'workers1.png': ['people', labour],
  },
  'assets/image': {
    'Multiple Sparable.png': ['location', stores, 'report'],
    'PurchashApproval.png': ['people', labour, 'approve'],
    'apply-leave.png': ['calendar', leave, 'add'],
    'approve-leave.png': ['calendar', leave, 'approve'],
    'assigned-request-service.png': ['desktop', office, 'person'],
    'budget.png': ['calculator', money, 'approve'],
    'budgetMaterialControl.png': ['pie-chart', money, 'approve'],
    'conveyance.png': ['car', travel, 'add'],
    'doorbell.png': ['finger-print', punches, 'report'],
    'employee-timing.png': ['time', planning, 'report'],
    'employeeconfirmation.png': ['id-card', employment, 'approve'],
    'employeeconfirmationts.png': ['id-card', employment],
    'holiday-calendar.png': ['sunny', stores],
    'hr.png': ['book', employment],
    'journey.png': ['car', travel, 'approve'],
    'leave-mismatch-reminder.png': ['calendar', leave, 'remind'],
    'leave.png': ['finger-print', punches, 'add'],
    'leavereport.png': ['calendar', leave, 'report'],
    'misspunch-approval.png': ['finger-print', punches, 'approve'],
    'misspunch-reminder1.png': ['finger-print', punches, 'remind'],
    'my-request-service.png': ['construct', machines, 'person'],
    'notification.png': ['notifications', machines],
    'on-duty approval.png': ['briefcase', duty, 'approve'],
    'on-duty.png': ['briefcase', duty, 'add'],
    'onduty-report.png': ['briefcase', duty, 'report'],
    'salry-slip icon.png': ['cash', money],
    'unassigned-service-request.png': ['construct', machines, 'remind'],
  },
  'assets/img': {
    'LeaveApp.png': ['calendar', leave],
    'MissPunchApp.png': ['finger-print', punches],
    'OndutyApp.png': ['briefcase', duty],
  },
  'assets/img1': {
    'LeaveMissMatchReminder.png': ['calendar', leave, 'remind'],
    'MissedPunchReminder.png': ['finger-print', punches, 'remind'],
    'conveyancereport.png': ['car', travel, 'report'],
    'icons8-cash-64.png': ['cash', money],
  },
};

/** Picture: [drawing, width] */
const drawings = {
  'assets/img/Oskra_Logo.png': ['logo', 720],
  'assets/img/app-icon.png': ['app-icon', 512],
  'assets/img/user.png': ['portrait', 256],
  'assets/img1/birthDayCake.png': ['birthday-cake', 256],
  'assets/img1/notfoundImage.png': ['no-picture', 640],
  'favicon.png': ['app-icon', 64],
};

// This runs at the top level, so the tables have to stand above it, while the functions below are
// hoisted. The paths that are read and written are relative to the working directory, so the
// script has to be started from the root of the project.
for (const [folder, files] of Object.entries(tiles)) {
  // An entry of two leaves the mark undefined, and its tile gets no corner.
  for (const [file, [icon, colour, mark]] of Object.entries(files)) {
    save(`${folder}/${file}`, png(tile(icon, colour, mark), 128));
  }
}
// Only the width is given here; the height follows from the drawing's own proportions.
for (const [path, [drawing, width]] of Object.entries(drawings)) save(path, png(drawn(drawing), width));
// It comes last because it needs a browser: where none is found, browser() throws, and by then all
// the PNGs are written.
save('assets/img/unsplash.jpg', await jpeg(drawn('building-site'), 900, 1600));

/**
 * Builds the tile as SVG text in units of 128, the width at which it is saved, so one unit is one
 * pixel. What comes later in the text lies on top: white square, tint, icon, mark.
 */
function tile(icon, colour, mark) {
  // The marks are drawn around 0,0 and moved to 103,103, which is the lower right corner of the
  // icon's box, as 25 + 78 = 103. The white disc of radius 25 reaches to 128, the very edge of the
  // tile, and leaves a ring of 5 around the coloured one. A larger radius would be cut off.
  const corner = mark
    ? `<g transform="translate(103 103)">
        <circle r="25" fill="#fff"/><circle r="20" fill="${colour}"/>
        <g fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${marks[mark]}</g>
      </g>`
    : '';
  // The icons name two classes that Ionicons' own styles would define; without the rules here,
  // outlines would be filled in. The white square keeps the tile opaque, so the tint looks the
  // same on every background: 13% of #1b7f4d over white gives about #e1eee8. The inner svg scales
  // 512 units to 78, which turns a stroke of 32 into about 4.9, close to the 5 of the marks. Its
  // colour reaches the icon through currentColor.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">
    <style>.ionicon-fill-none { fill: none } .ionicon-stroke-width { stroke-width: 32 }</style>
    <rect width="128" height="128" rx="32" fill="#fff"/>
    <rect width="128" height="128" rx="32" fill="${colour}" fill-opacity=".13"/>
    <svg x="25" y="25" width="78" height="78" viewBox="0 0 512 512" color="${colour}" fill="currentColor">
      ${glyph(icon)}
    </svg>
    ${corner}
  </svg>`;
}

/**
 * Gives what stands inside the icon's svg element, for the inner svg of the tile. The attributes
 * of the icon's own root are lost, its viewBox among them, so every icon has to be drawn on 512 by
 * 512.
 */
function glyph(icon) {
  // The helmet is a drawing in scripts/pictures; any other name has to be a file of the icon set,
  // or reading it throws and the run stops.
  const svg =
    icon === 'helmet' ? drawn('helmet') : readFileSync(`node_modules/ionicons/dist/svg/${icon}.svg`, 'utf8');
  // The first > is taken for the end of the opening svg tag, so the file has to begin with that
  // tag. An XML declaration or a comment before it would move the cut and leave the tag in.
  return svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('</svg>'));
}

/**
 * Gives the whole file, root element included, as png and jpeg need it; glyph strips the root
 * itself.
 */
function drawn(drawing) {
  return readFileSync(`scripts/pictures/${drawing}.svg`, 'utf8');
}

/**
 * Resvg draws without a browser. The height follows from the proportions of the SVG, so a square
 * tile at 128 becomes 128 by 128.
 */
function png(svg, width) {
  return new Resvg(svg, { fitTo: { mode: 'width', value: width } }).render().asPng();
}

/**
 * Resvg gives only PNG, so a page shows the drawing and is photographed. The screenshot covers
 * just the viewport, which makes width and height the size of the picture; what reaches beyond
 * them is cut off.
 */
async function jpeg(svg, width, height) {
  const chrome = await chromium.launch({ executablePath: browser() });
  const page = await chrome.newPage({ viewport: { width, height } });
  // A body has a margin of 8 pixels by default, which would show as a white edge in the picture.
  await page.setContent(`<body style="margin: 0">${svg}</body>`);
  const picture = await page.screenshot({ type: 'jpeg', quality: 85 });
  await chrome.close();
  return picture;
}

/**
 * Missing folders are made on the way, and those that exist are no error. A picture already at
 * this path is overwritten, so the script can be run again at will; one whose entry was taken out
 * of the tables stays where it is.
 */
function save(path, picture) {
  mkdirSync(dirname(`public/${path}`), { recursive: true });
  writeFileSync(`public/${path}`, picture);
}
