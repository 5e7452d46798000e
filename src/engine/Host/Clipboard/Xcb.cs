using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The part of the X protocol's library that the clipboard needs. What it returns by pointer is freed by the caller.</summary>
internal static unsafe partial class Xcb
{
    public const byte PropertyNotify = 28, SelectionClear = 29, SelectionRequest = 30, SelectionNotify = 31;
    public const uint AtomType = 4, IntegerType = 19, StringType = 31;
    public const byte Replace = 0, Append = 2;
    private const string Library = "libxcb.so.1";

    [LibraryImport(Library, EntryPoint = "xcb_connect", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Connect(string? display, int* screen);

    [LibraryImport(Library, EntryPoint = "xcb_connection_has_error")]
    public static partial int HasError(nint connection);

    /// <summary>Also frees a connection that failed.</summary>
    [LibraryImport(Library, EntryPoint = "xcb_disconnect")]
    public static partial void Disconnect(nint connection);

    [LibraryImport(Library, EntryPoint = "xcb_get_setup")]
    public static partial nint GetSetup(nint connection);

    [LibraryImport(Library, EntryPoint = "xcb_setup_roots_iterator")]
    public static partial Screens GetScreens(nint setup);

    /// <summary>In units of four bytes.</summary>
    [LibraryImport(Library, EntryPoint = "xcb_get_maximum_request_length")]
    public static partial uint GetLongestRequest(nint connection);

    [LibraryImport(Library, EntryPoint = "xcb_generate_id")]
    public static partial uint NewId(nint connection);

    [LibraryImport(Library, EntryPoint = "xcb_create_window")]
    public static partial uint CreateWindow(nint connection, byte depth, uint window, uint parent, short x, short y, ushort width, ushort height,
        ushort border, ushort kind, uint visual, uint valueMask, uint* values);

    [LibraryImport(Library, EntryPoint = "xcb_intern_atom", StringMarshalling = StringMarshalling.Utf8)]
    public static partial uint AskAtom(nint connection, byte onlyExisting, ushort length, string name);

    [LibraryImport(Library, EntryPoint = "xcb_intern_atom_reply")]
    public static partial Answer* GetAtom(nint connection, uint request, nint error);

    [LibraryImport(Library, EntryPoint = "xcb_get_selection_owner")]
    public static partial uint AskOwner(nint connection, uint selection);

    [LibraryImport(Library, EntryPoint = "xcb_get_selection_owner_reply")]
    public static partial Answer* GetOwner(nint connection, uint request, nint error);

    [LibraryImport(Library, EntryPoint = "xcb_set_selection_owner")]
    public static partial uint SetOwner(nint connection, uint window, uint selection, uint time);

    [LibraryImport(Library, EntryPoint = "xcb_convert_selection")]
    public static partial uint Convert(nint connection, uint window, uint selection, uint target, uint property, uint time);

    /// <param name="bits">Of one element: 8 or 32.</param>
    /// <param name="count">Of elements.</param>
    [LibraryImport(Library, EntryPoint = "xcb_change_property")]
    public static partial uint ChangeProperty(nint connection, byte mode, uint window, uint property, uint type, byte bits, uint count, void* data);

    /// <param name="offset">In units of four bytes, as the length.</param>
    [LibraryImport(Library, EntryPoint = "xcb_get_property")]
    public static partial uint AskProperty(nint connection, byte delete, uint window, uint property, uint type, uint offset, uint length);

    [LibraryImport(Library, EntryPoint = "xcb_get_property_reply")]
    public static partial PropertyAnswer* GetProperty(nint connection, uint request, nint error);

    [LibraryImport(Library, EntryPoint = "xcb_send_event")]
    public static partial uint SendEvent(nint connection, byte propagate, uint window, uint eventMask, Event* e);

    [LibraryImport(Library, EntryPoint = "xcb_flush")]
    public static partial int Flush(nint connection);

    /// <returns>Null when the server is gone.</returns>
    [LibraryImport(Library, EntryPoint = "xcb_wait_for_event")]
    public static partial Event* WaitForEvent(nint connection);

    /// <returns>Null when there is none yet.</returns>
    [LibraryImport(Library, EntryPoint = "xcb_poll_for_event")]
    public static partial Event* PollForEvent(nint connection);

    /// <summary>Begins with the number of the first screen's root window.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Screens
    {
        public uint* Root;
        public int Left, Index;
    }

    /// <summary>With one number: an atom or a window.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    public struct Answer
    {
        [FieldOffset(8)] public uint Value;
    }

    /// <summary>The value follows it.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    public struct PropertyAnswer
    {
        [FieldOffset(1)] public byte Bits;
        [FieldOffset(8)] public uint Type;
        [FieldOffset(16)] public uint Count;
    }

    /// <summary>Each kind has its own fields, so their places overlap.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 36)]
    public struct Event
    {
        [FieldOffset(0)] public byte Kind;

        [FieldOffset(8)] public uint Property;
        [FieldOffset(12)] public uint PropertyTime;
        [FieldOffset(16)] public byte PropertyState; // 0: it has a new value

        [FieldOffset(4)] public uint RequestTime;
        [FieldOffset(12)] public uint Requestor;
        [FieldOffset(16)] public uint RequestSelection;
        [FieldOffset(20)] public uint RequestTarget;
        [FieldOffset(24)] public uint RequestProperty;

        [FieldOffset(4)] public uint NoticeTime;
        [FieldOffset(8)] public uint NoticeWindow;
        [FieldOffset(12)] public uint NoticeSelection;
        [FieldOffset(16)] public uint NoticeTarget;
        [FieldOffset(20)] public uint NoticeProperty; // 0: refused
    }
}
