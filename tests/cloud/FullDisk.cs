using System.Runtime.InteropServices;

namespace Blueline.Tests;

/// <summary>Until its end, a database that is opened can't grow.</summary>
sealed class FullDisk : IDisposable
{
    delegate int Extension(nint connection, nint error, nint functions);

    const string Library = "e_sqlite3";

    static readonly Extension Limit = (connection, _, _) => sqlite3_exec(connection, "PRAGMA max_page_count = 1", 0, 0, 0);

    public FullDisk() => sqlite3_auto_extension(Limit);

    public void Dispose() => sqlite3_cancel_auto_extension(Limit);

    [DllImport(Library)]
    static extern int sqlite3_auto_extension(Extension extension);

    [DllImport(Library)]
    static extern int sqlite3_cancel_auto_extension(Extension extension);

    [DllImport(Library)]
    static extern int sqlite3_exec(nint connection, string statement, nint callback, nint argument, nint message);
}
