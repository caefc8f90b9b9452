/*
 * Severity of a log line, rising with the number.
 */
namespace VornEngine;

public enum ELogLevel
{
    /// <summary>Written nowhere.</summary>
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 3,
    Fatal = 4,
}
