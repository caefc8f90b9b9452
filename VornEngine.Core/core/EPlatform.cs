/*
 * Kinds of platform; CPlatform.Platform holds one of them.
 */
namespace VornEngine;

public enum EPlatform
{
    None = 0,
    Android = 1,
    IOs = 2,
    Standalone = 3,
}
