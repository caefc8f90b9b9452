/*
 * Names the roles by which CMenuConfirmDialog finds its buttons; of two buttons with the same
 * role, GetButton returns the first.
 */
namespace VornEngine;

public enum EConfirmDialogButtonId
{
    None = 0,
    Positive = 1,
    Negative = 2,
    Confirm = 3,
}
