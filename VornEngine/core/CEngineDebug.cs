/*
 * Passes warnings, errors and exceptions to EngineLog, each with an optional object as context.
 * The variants with a format first build their text in Format and then call the plain method of
 * the same level, so that level is set in one place. The methods for plain messages and drawings
 * have empty bodies. Box works out the eight corners of a turned box from its centre and four
 * stored offsets. The class keeps no state, so its calls need no order.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>
/// The framework's own way to the log, without a category. Plain messages and drawings were meant for looking at things
/// while developing them: they stay silent, so the calls may stay in the code.
/// </summary>
public static class CEngineDebug
{
    public static bool IsDebugBuild => App.IsDevelopment;

    public static void ClearDeveloperConsole()
    {
    }

    /// <summary>
    /// The caller still evaluates the arguments, so a costly text or a call with side effects runs
    /// although nothing is written.
    /// </summary>
    public static void Log(object? message, EngineObject? context = null)
    {
    }

    public static void LogFormat(string format, params object?[] args)
    {
    }

    public static void LogList<T>(List<T> l)
    {
    }

    public static void LogWarning(object? message, EngineObject? context = null) => EngineLog.Write(LogType.Warning, $"{message}", context);

    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(Format(format, args));

    public static void LogWarningFormat(EngineObject? context, string format, params object?[] args) => LogWarning(Format(format, args), context);

    /// <summary>
    /// The interpolation turns null into an empty text instead of throwing. An object array goes to
    /// the overload that joins its parts.
    /// </summary>
    public static void LogError(object? message, EngineObject? context = null) => EngineLog.Write(LogType.Error, $"{message}", context);

    /// <summary>Writes the parts as one line, without anything between them.</summary>
    public static void LogError(object?[] message) => LogError(string.Concat(message));

    public static void LogErrorFormat(string format, params object?[] args) => LogError(Format(format, args));

    public static void LogErrorFormat(EngineObject? context, string format, params object?[] args) => LogError(Format(format, args), context);

    public static void LogException(Exception exception, EngineObject? context = null) => EngineLog.Write(exception, context);

    public static void DrawLine(Vector3 start, Vector3 end, Color color = default, float duration = 0, bool depthTest = true)
    {
    }

    public static void DrawRay(Vector3 start, Vector3 dir, Color color = default, float duration = 0, bool depthTest = true)
    {
    }

    public static void DrawBox(Vector3 origin, Vector3 halfExtents, Vector3 direction, Quaternion orientation, float distance, Color color)
    {
    }

    public static void DrawBox(Vector3 origin, Vector3 halfExtents, Quaternion orientation, Color color)
    {
    }

    public static void DrawBox(Box box, Color color)
    {
    }

    /// <summary>A line with a mistake in its placeholders is written as it stands: logging stops nobody.</summary>
    private static string Format(string format, object?[] args)
    {
        try
        {
            // The invariant culture keeps numbers alike on each machine: 1.5 stays 1.5 where the
            // system would write 1,5.
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            // The arguments are lost here: "{1}" with a single argument is logged as "{1}".
            return format;
        }
    }

    /// <summary>The corners of a turned box. Each back corner mirrors the opposite front corner at the centre.</summary>
    public struct Box
    {
        public Vector3 origin;
        /// <summary>
        /// The four local corners are offsets from origin, already turned, so moving origin moves
        /// the whole box.
        /// </summary>
        public Vector3 localFrontTopLeft;
        public Vector3 localFrontTopRight;
        public Vector3 localFrontBottomLeft;
        public Vector3 localFrontBottomRight;

        public Box(Vector3 origin, Vector3 halfExtents) : this(origin, halfExtents, Quaternion.Identity)
        {
        }

        public Box(Vector3 origin, Vector3 halfExtents, Quaternion orientation)
        {
            this.origin = origin;
            // Scaling comes before turning, so the half extents count along the box's own axes.
            // Front is the side of negative Z.
            localFrontTopLeft = Vector3.Transform(halfExtents * new Vector3(-1, 1, -1), orientation);
            localFrontTopRight = Vector3.Transform(halfExtents * new Vector3(1, 1, -1), orientation);
            localFrontBottomLeft = Vector3.Transform(halfExtents * new Vector3(-1, -1, -1), orientation);
            localFrontBottomRight = Vector3.Transform(halfExtents * new Vector3(1, -1, -1), orientation);
        }

        public readonly Vector3 frontTopLeft => origin + localFrontTopLeft;
        public readonly Vector3 frontTopRight => origin + localFrontTopRight;
        public readonly Vector3 frontBottomLeft => origin + localFrontBottomLeft;
        public readonly Vector3 frontBottomRight => origin + localFrontBottomRight;
        /// <summary>
        /// The offset is negated on all three axes, so the name flips left, top and front together.
        /// With half extents (1, 2, 3), no turn and origin at zero, the front bottom right is (1,
        /// -2, -3) and this corner (-1, 2, 3).
        /// </summary>
        public readonly Vector3 backTopLeft => origin - localFrontBottomRight;
        public readonly Vector3 backTopRight => origin - localFrontBottomLeft;
        public readonly Vector3 backBottomLeft => origin - localFrontTopRight;
        public readonly Vector3 backBottomRight => origin - localFrontTopLeft;
    }
}
