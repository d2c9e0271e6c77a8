using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>
/// What the left mouse button did, event by event. The window's library only tells whether it is down when asked, so
/// a tap on a touchpad, or a click during a slow frame, leaves no trace there. Knows nothing where X11 doesn't run.
/// </summary>
sealed unsafe partial class ButtonEvents
{
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, AllMasterDevices = 1, LeftButton = 1;

    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device, Length;
        public byte* Mask;
    }

    /// <summary>The beginning of every event of an extension, then the room that the largest event takes.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Event
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public uint Cookie;
        public RawButton* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct RawButton
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Button;
    }

    readonly nint _display;
    readonly int _extension;

    public ButtonEvents()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libXi.so.6", out _))
            return;
        var display = XOpenDisplay(0);
        var (major, minor) = (2, 1);
        if (display == 0 || XQueryExtension(display, "XInputExtension", out _extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            return;
        var kinds = stackalloc byte[3];
        kinds[RawPress / 8] |= 1 << RawPress % 8;
        kinds[RawRelease / 8] |= 1 << RawRelease % 8;
        var mask = new EventMask { Device = AllMasterDevices, Length = 3, Mask = kinds };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _display = display;
    }

    /// <returns>Whether it went down or up, oldest first; null after the last event.</returns>
    public bool? Next()
    {
        while (_display != 0 && XPending(_display) > 0)
        {
            XNextEvent(_display, out var next);
            if (next.Type != GenericEvent || next.Extension != _extension || XGetEventData(_display, ref next) == 0)
                continue;
            var button = next.Data->Button;
            XFreeEventData(_display, ref next);
            if (button == LeftButton)
                return next.Kind == RawPress;
        }
        return null;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, out Event next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, ref Event of);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, ref Event of);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);
}
