/*
 * Keeps uploaded files in memory and serves them under the paths they were stored by, and lists
 * the documents of a transaction. An upload handler puts the bytes into the map of stored files,
 * and the GET handlers of the folders look there first. For a path with no upload they draw
 * something that fits its ending, a one-page PDF or a picture, and answer 404 for other endings.
 * Photos of employees are drawn from the employee's number alone.
 */
import { Resvg } from '@resvg/resvg-js';
import { books, calls } from '../model/calls';
import { type Handler } from '../model/company';
import { refuse } from '../server/replies';

interface StoredFile {
  type: string;
  content: Uint8Array;
}

/** The files that were uploaded, under their stored paths ("/UploadedFiles/Leave/1_letter.pdf"). */
export const storedFiles = books(() => new Map<string, StoredFile>());

/** The documents that were posted with a transaction, by its identifier. Others have two samples. */
export const attachedFiles = books(() => new Map<number, { FileName: string; FilePath: string }[]>());

/** Answers an upload: keeps the file of the form's field "file" under the folder, from where it can be fetched. */
function upload(folder: `/${string}`): Handler {
  return async ({ company, body }) => {
    // May be false, null, a string or a File; the check below turns away all but the File.
    const file = body instanceof FormData && body.get('file');
    if (!(file instanceof File)) return refuse(400, 'No file');
    const files = storedFiles(company);
    // Splitting at both kinds of slash keeps folders in the sent name out of the path. With two
    // files stored, "C:\tmp\bill.pdf" becomes "3_bill.pdf"; the count runs over all folders
    // together.
    const FileName = `${files.size + 1}_${file.name.split(/[/\\]/).at(-1)}`;
    const path = `${folder}/${FileName}`;
    files.set(path, { type: file.type, content: new Uint8Array(await file.arrayBuffer()) });
    return {
      // The server's own notation: the folder of the company's files with "/", everything below it with "\".
      path: `D:\\Sites\\Company/${path.slice(1).replaceAll('/', '\\')}`,
      FileName,
      FileContentType: file.type,
      FileContent: `stored-${files.size}`,
    };
  };
}

/** Gives an uploaded file, or draws one: every path that the company's data names leads to a file. */
const stored =
  (folder: string): Handler<'path'> =>
  ({ company, args }) => {
    // The key has to be put together as in upload: folder "/UploadedFiles" and path
    // "Leave/1_a.pdf" find what was stored under "/UploadedFiles/Leave/1_a.pdf". An upload wins
    // over a drawing.
    const file = storedFiles(company).get(`${folder}/${args.path}`) ?? sample(args.path);
    return file ? send(file) : new Response('File Not Found.', { status: 404 });
  };

/**
 * Each upload folder here lies in "/UploadedFiles" or "/DPRSlip", which the GET routes cover; a
 * file stored elsewhere could not be fetched through them.
 */
export const files = calls({
  'GET /EmployeeInfo/{employeeId}/{file}': ({ args }) => send(picture(portrait(Number(args.employeeId)))),
  'GET /UploadedFiles/{*path}': stored('/UploadedFiles'),
  'GET /DPRSlip/{*path}': stored('/DPRSlip'),
  'GET /Policypdfs/{*path}': stored('/Policypdfs'),
  'POST Leave/UploadLeaveDocument': upload('/UploadedFiles/Leave'),
  'POST DepartmentLabour/UploadLeaveDocument': upload('/DPRSlip'),
  'POST Store/UploadIndentDocument': upload('/UploadedFiles/Indent'),
  'POST EmployeeConveyance/UploadConveyanceDocument': upload('/UploadedFiles/Conveyance'),
  'POST ITServiceRequest/UploadITServiceRequestDocument': upload('/UploadedFiles/ITServiceRequest'),
  'POST MeetingDetails/UploadLeaveDocument': upload('/UploadedFiles/MeetingStatusDetails'),
  'POST Safety/RoutineChecklist/UploadRoutineChecklistDocument': upload('/UploadedFiles/RoutineChecklist'),
  'POST Safety/RoutineChecklist/UploadRoutineChecklistDocumentDetail': upload(
    '/UploadedFiles/RoutineChecklist',
  ),
  'POST Safety/SiteObservation/UploadSiteObservationDocument': upload('/UploadedFiles/SiteObservation'),
  'POST ISO/UploadISODocument': upload('/UploadedFiles/ISO'),
  'POST ServiceRequest/UploadServiceRequestDocument': upload('/UploadedFiles/ServiceRequest'),
  'POST VendorDirectory/UploadVendorDocument': upload('/UploadedFiles/Vendor'),
  'POST Tender/UploadUpcomingProjectInfoDocument': upload('/UploadedFiles/Tender'),
  'GET Common/DownloadDocument/{documentTypeCode}/{transactionId}': ({ company, args }) => {
    const transaction = company.approvals.find(args.transactionId);
    if (!transaction) return 'File Not Found.';
    // Attachments are kept by the transaction's ProgramRowID, not by the identifier in the
    // request. A list that is present but empty is returned as it is.
    const attached = attachedFiles(company).get(transaction.ProgramRowID);
    if (attached) return attached;
    // A slash in the code would read as a folder in the path: "A/7/12" becomes "A-7-12".
    const name = transaction.TransactionCode.replaceAll('/', '-');
    // The endings matter: they let sample draw both files when they are fetched.
    return [`${name}.pdf`, `${name} site photo.png`].map((FileName) => ({
      FileName,
      DocumentName: FileName.replace(/\.\w+$/, ''),
      FilePath: `~/UploadedFiles/Documents/${FileName}`,
    }));
  },
});

const send = ({ type, content }: StoredFile) =>
  new Response(content as Uint8Array<ArrayBuffer>, { headers: { 'content-type': type } });

function sample(path: string): StoredFile | undefined {
  // The last part of the path is printed on the page; letter case in the ending is ignored.
  if (/\.pdf$/i.test(path)) return { type: 'application/pdf', content: page(path.split('/').at(-1)!) };
  // A JPEG name gets PNG bytes too, sent with the type image/png.
  if (/\.(png|jpe?g)$/i.test(path)) return picture(buildingSite);
  return undefined;
}

/**
 * Drawings use a square of 40 by 40 units, scaled by 8 to 320 pixels. Later shapes cover earlier
 * ones, so backgrounds come first.
 */
const picture = (drawing: string): StoredFile => ({
  type: 'image/png',
  content: new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">${drawing}</svg>`, {
    fitTo: { mode: 'width', value: 320 },
  })
    .render()
    .asPng(),
});

/**
 * The same number gives the same face. For 8, skin is entry 8 % 3 = 2, the hue is 376 % 360 = 16
 * for both background and clothes, and the even number picks the dark colour on the head.
 */
const portrait = (employeeId: number) => {
  const skin = ['#8d5a3b', '#a86f4a', '#c68a5e'][employeeId % 3];
  return `
    <path fill="hsl(${(employeeId * 47) % 360} 35% 85%)" d="M0 0h40v40H0z"/>
    <path fill="hsl(${(employeeId * 47) % 360} 45% 40%)" d="M6 40c0-9 6-12 14-12s14 3 14 12z"/>
    <path fill="${skin}" d="M16 22h8v8a4 4 0 0 1-8 0z"/>
    <ellipse cx="20" cy="18" rx="7" ry="8.500" fill="${skin}"/>
    <path fill="${employeeId % 2 ? '#f2b705' : '#2b2320'}" d="M11.500 16c0-12 17-12 17 0z"/>`;
};

const buildingSite = `
  <path fill="#bfe0f2" d="M0 0h40v40H0z"/>
  <path fill="#c9a46b" d="M0 33h40v7H0z"/>
  <path fill="#8a8f98" d="M5 15h14v18H5z"/>
  <path fill="#dfe6ee" d="M7 18h4v4H7zm6 0h4v4h-4zm-6 7h4v4H7zm6 0h4v4h-4z"/>
  <path fill="#e0a100" d="M29 6h2v27h-2zM18 6h19v2H18zm2 2h1v7h-1z"/>`;

/** A one-page PDF with a line of text. */
function page(text: string): Uint8Array {
  // Parentheses delimit a string in PDF and the backslash escapes, so all three get a backslash:
  // "plan (2)" becomes "plan \(2\)".
  const line = `BT /F1 18 Tf 50 780 Td (${text.replace(/[\\()]/g, '\\$&')}) Tj ET`;
  // An object's number is its position plus one, and references such as "4 0 R" rely on it, so
  // inserting or moving an object means renumbering them.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${Buffer.byteLength(line)} >>\nstream\n${line}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Taken before the object is appended, and in bytes, since characters outside ASCII take more
    // than one. The header has 9 bytes, so the first object starts at 9.
    const place = Buffer.byteLength(file);
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // The format wants entries of exactly 20 bytes; the space before the line break is part of
    // that.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // Must be read before the xref section is added, because startxref points to where that section
  // begins.
  const table = Buffer.byteLength(file);
  // One more than the objects, for the free entry 0 that heads the table: five objects give "0 6".
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file);
}
