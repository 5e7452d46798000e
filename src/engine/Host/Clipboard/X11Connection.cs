using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A connection to the X server with a window that nobody sees: programs that exchange a text need one each.</summary>
internal sealed unsafe class X11Connection : IDisposable
{
    private const ushort OnlyInput = 2;
    private const uint EventMask = 1 << 11, PropertyChanges = 1 << 22;

    /// <param name="display">Null for the one that the environment names.</param>
    public X11Connection(string? display)
    {
        Handle = Xcb.Connect(display, null);
        if (Xcb.HasError(Handle) != 0)
        {
            Xcb.Disconnect(Handle);
            throw new IOException("The X server cannot be reached.");
        }
        Window = Xcb.NewId(Handle);
        uint events = PropertyChanges;
        uint root = *Xcb.GetScreens(Xcb.GetSetup(Handle)).Root;
        _ = Xcb.CreateWindow(Handle, 0, Window, root, 0, 0, width: 1, height: 1, 0, OnlyInput, 0, EventMask, &events);
        Clipboard = Atom("CLIPBOARD");
        Utf8 = Atom("UTF8_STRING");
        Own = Atom("ENGINE_CLIPBOARD");
    }

    public nint Handle { get; }

    public uint Window { get; }

    public uint Clipboard { get; }

    public uint Utf8 { get; }

    /// <summary>The property of our window that takes what others send.</summary>
    public uint Own { get; }

    public uint Atom(string name) => Take(Xcb.GetAtom(Handle, Xcb.AskAtom(Handle, 0, (ushort)name.Length, name), 0));

    /// <returns>The window that has the clipboard; 0 for none.</returns>
    public uint AskOwner() => Take(Xcb.GetOwner(Handle, Xcb.AskOwner(Handle, Clipboard), 0));

    public void Dispose() => Xcb.Disconnect(Handle);

    /// <summary>0 when the server is gone.</summary>
    private static uint Take(Xcb.Answer* answer)
    {
        uint value = answer is null ? 0 : answer->Value;
        NativeMemory.Free(answer);
        return value;
    }
}
