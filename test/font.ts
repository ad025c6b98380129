/** Stands in for each font file, since Jest would read them, megabytes of them, for each test file. */
export default 'font.woff2';
