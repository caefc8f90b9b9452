/*
 * Separates menus at rest from moving ones; the default is Closed.
 */
namespace VornEngine;

public enum EMenuState
{
    Closed = 0,
    Opened = 1,
    Opening = 2,
    Closing = 3,
}
