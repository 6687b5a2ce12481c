using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace engine;

/// <summary>What keeps a store from saving.</summary>
internal static class StoreProblem
{
    // the codes of Linux, of macOS and of Windows
    private static readonly int[] DISK_FULL = [28, unchecked((int)0x80070070), unchecked((int)0x80070027)];
    private static readonly int[] IN_USE = [11, 35, unchecked((int)0x80070020), unchecked((int)0x80070021)];

    /// <summary>"disk_full", "in_use" or, for everything else, "no_access".</summary>
    public static string of(Exception exception) => exception switch
    {
        SqliteException { SqliteErrorCode: raw.SQLITE_FULL } => "disk_full",
        SqliteException { SqliteErrorCode: raw.SQLITE_BUSY or raw.SQLITE_LOCKED } => "in_use",
        IOException problem when DISK_FULL.Contains(problem.HResult) => "disk_full",
        IOException problem when IN_USE.Contains(problem.HResult) => "in_use",
        _ => "no_access",
    };
}
