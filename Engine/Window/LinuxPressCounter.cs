/*
 * Counts presses of the left button through the raw events of the X Input extension, which the X
 * server reports to the root window. TryOpen asks for these events once, and returns null where
 * the connection, a library or the extension is missing. Take then empties the queue and returns
 * the presses since the last call. It removes events of all types, so nothing else should wait for
 * events on this connection.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads the raw events of all pointers.</summary>
internal sealed unsafe partial class LinuxPressCounter(nint display, int extension) : PressCounter
{
    private const int AllPointers = 1, RawButtonPress = 15, GenericEvent = 35, LeftButton = 1;

    public static LinuxPressCounter? TryOpen()
    {
        try
        {
            int major = 2, minor = 0;
            var display = LinuxScreen.Connection;
            // The two calls report in opposite ways: 0 means missing for XQueryExtension, but
            // success for XIQueryVersion.
            if (display == 0 || XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
                return null;

            // The mask has one bit for each kind of event. Kind 15 is bit 7 of byte 1, hence the
            // shift by 15 - 8.
            var wanted = stackalloc byte[4] { 0, 1 << (RawButtonPress - 8), 0, 0 };
            var mask = new EventMask { Device = AllPointers, Length = 4, Bits = wanted };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            // Xlib only queues the request above; this sends it now.
            _ = XFlush(display);
            return new LinuxPressCounter(display, extension);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public override int Take()
    {
        var count = 0;
        XEvent next;
        while (XPending(display) > 0)
        {
            _ = XNextEvent(display, &next);
            // The order counts: data are fetched only for events of this extension, and only
            // fetched data must be freed, so skipped events need no XFreeEventData.
            if (next.Type != GenericEvent || next.Extension != extension || XGetEventData(display, &next) == 0)
                continue;

            if (next.Kind == RawButtonPress && next.Data->Detail == LeftButton)
                count++;
            XFreeEventData(display, &next);
        }
        return count;
    }

    private struct EventMask
    {
        /// <summary>
        /// The order and types of the fields follow the C struct that libXi reads; Length counts
        /// the bytes behind Bits.
        /// </summary>
        public int Device;
        public int Length;
        public byte* Bits;
    }

    /// <summary>The parts that matter of an event whose data are fetched apart from it.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct XEvent
    {
        /// <summary>
        /// The offsets and the size of 192 bytes are those of 64-bit Xlib. XNextEvent may fill the
        /// whole union, so a smaller struct would let it write past the local.
        /// </summary>
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    /// <summary>
    /// Read only through a pointer into memory that Xlib owns, so the offset must be right but the
    /// size need not be. It is valid until XFreeEventData.
    /// </summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)] public int Detail;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, XEvent* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, XEvent* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, XEvent* cookie);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
