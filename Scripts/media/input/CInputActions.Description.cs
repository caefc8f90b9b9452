/*
 * Describes the input maps as JSON text: Player, Menu, UI and Debug, each with its actions and the
 * device paths bound to them. Bindings refer to actions by name within their own map, and
 * CActionsView looks up maps and actions by name and throws when one is missing. A rename must
 * therefore be made in the action, in its bindings and in the code that looks it up. Names repeat
 * across maps with different settings: Click is a Button in Player but PassThrough in UI.
 */
namespace Client;

public sealed partial class CInputActions
{
    /// <summary>
    /// A path of "Vector2" or "Axis" opens a composite, and the entries with a "Part" below it
    /// supply its directions. A part names only its action, not its composite, so it must stay
    /// under the right one: W belongs to "Keyboard", the third Navigate composite. The dpad entry
    /// has no part and is a binding by itself. Debug names tell the speed, not the key: numpad3 is
    /// SetSpeed5 and numpad4 is SetSpeed10. In this raw string quotes need no escape, and no line
    /// may be indented less than the closing quotes.
    /// </summary>
    private const string Description = """
        {
          "Maps": [
            {
              "Name": "Player",
              "Actions": [
                { "Name": "Point", "Kind": "PassThrough", "LooksAtStart": true },
                { "Name": "Click", "Kind": "Button", "LooksAtStart": true },
                { "Name": "PrimaryTouchPosition", "Kind": "PassThrough" },
                { "Name": "SecondaryTouchPosition", "Kind": "PassThrough" },
                { "Name": "SecondaryTouchContact", "Kind": "Button" }
              ],
              "Bindings": [
                { "Action": "Point", "Path": "<Mouse>/position" },
                { "Action": "Point", "Path": "<Pen>/position" },
                { "Action": "Point", "Path": "<Touchscreen>/touch*/position" },
                { "Action": "Click", "Path": "<Mouse>/leftButton" },
                { "Action": "Click", "Path": "<Pen>/tip" },
                { "Action": "Click", "Path": "<Touchscreen>/touch*/press" },
                { "Action": "Click", "Path": "<XRController>/trigger" },
                { "Action": "PrimaryTouchPosition", "Path": "<Touchscreen>/touch0/position" },
                { "Action": "SecondaryTouchPosition", "Path": "<Touchscreen>/touch1/position" },
                { "Action": "SecondaryTouchContact", "Path": "<Touchscreen>/touch1/press" }
              ]
            },
            {
              "Name": "Menu",
              "Actions": [
                { "Name": "Cancel", "Kind": "Button" },
                { "Name": "Inventory", "Kind": "Button" }
              ],
              "Bindings": [
                { "Action": "Inventory", "Path": "<Keyboard>/#(I)", "Groups": "Keyboard&Mouse" },
                { "Action": "Inventory", "Path": "<Gamepad>/leftShoulder" },
                { "Action": "Cancel", "Path": "*/{Cancel}" }
              ]
            },
            {
              "Name": "UI",
              "Actions": [
                { "Name": "Navigate", "Kind": "Value", "LooksAtStart": true },
                { "Name": "Submit", "Kind": "Button" },
                { "Name": "Cancel", "Kind": "Button" },
                { "Name": "Point", "Kind": "PassThrough" },
                { "Name": "Click", "Kind": "PassThrough" },
                { "Name": "ScrollWheel", "Kind": "Value", "LooksAtStart": true }
              ],
              "Bindings": [
                { "Action": "Navigate", "Path": "Vector2", "Name": "Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/leftStick/up", "Part": "up", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/rightStick/up", "Part": "up", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/leftStick/down", "Part": "down", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/rightStick/down", "Part": "down", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/leftStick/left", "Part": "left", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/rightStick/left", "Part": "left", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/leftStick/right", "Part": "right", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/rightStick/right", "Part": "right", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "<Gamepad>/dpad", "Groups": ";Gamepad" },
                { "Action": "Navigate", "Path": "Vector2", "Name": "Joystick" },
                { "Action": "Navigate", "Path": "<Joystick>/stick/up", "Part": "up", "Groups": "Joystick" },
                { "Action": "Navigate", "Path": "<Joystick>/stick/down", "Part": "down", "Groups": "Joystick" },
                { "Action": "Navigate", "Path": "<Joystick>/stick/left", "Part": "left", "Groups": "Joystick" },
                { "Action": "Navigate", "Path": "<Joystick>/stick/right", "Part": "right", "Groups": "Joystick" },
                { "Action": "Navigate", "Path": "Vector2", "Name": "Keyboard" },
                { "Action": "Navigate", "Path": "<Keyboard>/w", "Part": "up", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/upArrow", "Part": "up", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/s", "Part": "down", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/downArrow", "Part": "down", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/a", "Part": "left", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/leftArrow", "Part": "left", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/d", "Part": "right", "Groups": "Keyboard&Mouse" },
                { "Action": "Navigate", "Path": "<Keyboard>/rightArrow", "Part": "right", "Groups": "Keyboard&Mouse" },
                { "Action": "Submit", "Path": "*/{Submit}" },
                { "Action": "Cancel", "Path": "*/{Cancel}" },
                { "Action": "Point", "Path": "<Mouse>/position", "Groups": "Keyboard&Mouse" },
                { "Action": "Point", "Path": "<Pen>/position", "Groups": "Keyboard&Mouse" },
                { "Action": "Point", "Path": "<Touchscreen>/touch*/position", "Groups": "Touch" },
                { "Action": "Click", "Path": "<Mouse>/leftButton", "Groups": ";Keyboard&Mouse" },
                { "Action": "Click", "Path": "<Pen>/tip", "Groups": ";Keyboard&Mouse" },
                { "Action": "Click", "Path": "<Touchscreen>/touch*/press", "Groups": "Touch" },
                { "Action": "Click", "Path": "<XRController>/trigger", "Groups": "XR" },
                { "Action": "ScrollWheel", "Path": "Axis", "Name": "1D Axis" },
                { "Action": "ScrollWheel", "Path": "<Keyboard>/pageDown", "Part": "negative" },
                { "Action": "ScrollWheel", "Path": "<Keyboard>/pageUp", "Part": "positive" }
              ]
            },
            {
              "Name": "Debug",
              "Actions": [
                { "Name": "SetSpeed1", "Kind": "Button" },
                { "Name": "SetSpeed2", "Kind": "Button" },
                { "Name": "SetSpeed5", "Kind": "Button" },
                { "Name": "SetSpeed10", "Kind": "Button" },
                { "Name": "SetSpeed0", "Kind": "Button" },
                { "Name": "IncreaseSpeed", "Kind": "Button" },
                { "Name": "DecreaseSpeed", "Kind": "Button" },
                { "Name": "KillAll", "Kind": "Button" }
              ],
              "Bindings": [
                { "Action": "SetSpeed1", "Path": "<Keyboard>/numpad1" },
                { "Action": "SetSpeed2", "Path": "<Keyboard>/numpad2" },
                { "Action": "SetSpeed5", "Path": "<Keyboard>/numpad3" },
                { "Action": "SetSpeed10", "Path": "<Keyboard>/numpad4" },
                { "Action": "SetSpeed0", "Path": "<Keyboard>/numpad0" },
                { "Action": "IncreaseSpeed", "Path": "<Keyboard>/numpadPlus" },
                { "Action": "DecreaseSpeed", "Path": "<Keyboard>/numpadMinus" },
                { "Action": "KillAll", "Path": "<Keyboard>/delete" }
              ]
            }
          ]
        }
        """;
}
