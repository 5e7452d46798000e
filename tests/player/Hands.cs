/*
 * Sends made-up mouse and key events to one X display through the XTest extension. The constructor
 * opens the connection that all other methods use. Xlib collects requests in a buffer, so each
 * public method ends with a flush; without it the game might see the input late or not at all.
 * Nothing here waits for the game to react: that is left to the caller.
 */
using System.Runtime.InteropServices;

namespace Player;

/// <summary>Mouse and keyboard of a screen, as the window system gets them from devices.</summary>
internal sealed partial class Hands
{
    private const string Xlib = "libX11.so.6", XTest = "libXtst.so.6";

    private readonly nint _display;

    public Hands(VirtualScreen screen)
    {
        _display = XOpenDisplay(screen.Display);
        if (_display == 0)
        {
            throw new StuckException($"the screen {screen.Display} cannot be opened");
        }
    }

    /// <summary>Pixels from the upper left corner.</summary>
    public void Point(int x, int y)
    {
        // Screen -1 stands for the one the pointer is on.
        _ = XTestFakeMotionEvent(_display, screen: -1, x, y, delay: 0);
        _ = XFlush(_display);
    }

    /// <param name="button">1 is the left one; 4 and 5 turn the wheel.</param>
    public void Button(int button, bool down)
    {
        _ = XTestFakeButtonEvent(_display, (uint)button, down, delay: 0);
        _ = XFlush(_display);
    }

    /// <param name="key">Its name in X, such as "Return" or "w".</param>
    public void Key(string key, bool down)
    {
        // The name becomes a symbol and the symbol a key code, which depends on the keyboard
        // layout of the server.
        _ = XTestFakeKeyEvent(_display, CodeOf(XStringToKeysym(key)), down, delay: 0);
        _ = XFlush(_display);
    }

    /// <summary>Writes letters, digits and signs of ASCII.</summary>
    public void Type(string text)
    {
        foreach (char letter in text)
        {
            byte code = CodeOf(letter); // the symbols of ASCII have its numbers
            // Level 0 is what the key writes without Shift. For "A" the key gives "a", which
            // differs, so Shift is held; for "w" both are equal and it is not.
            bool isShifted = XkbKeycodeToKeysym(_display, code, group: 0, level: 0) != letter;
            if (isShifted)
            {
                Key("Shift_L", true);
            }
            // Each letter is released before the next is pressed, so a doubled letter arrives as
            // two strokes.
            _ = XTestFakeKeyEvent(_display, code, isPress: true, delay: 0);
            _ = XTestFakeKeyEvent(_display, code, isPress: false, delay: 0);
            if (isShifted)
            {
                Key("Shift_L", false);
            }
        }
        _ = XFlush(_display);
    }

    /// <summary>
    /// Code 0 means that no key has the symbol. It is refused here, before an event is sent.
    /// </summary>
    private byte CodeOf(nint symbol) => XKeysymToKeycode(_display, symbol) is var code and > 0 ? code : throw new StuckException($"no key writes {symbol}");

    [LibraryImport(Xlib, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(Xlib)]
    private static partial int XFlush(nint display);

    [LibraryImport(Xlib, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XStringToKeysym(string name);

    [LibraryImport(Xlib)]
    private static partial byte XKeysymToKeycode(nint display, nint symbol);

    [LibraryImport(Xlib)]
    private static partial nint XkbKeycodeToKeysym(nint display, byte code, int group, int level);

    [LibraryImport(XTest)]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    /// <summary>
    /// A Bool of Xlib is a C int of four bytes, and the source generator wants the marshalling of a
    /// bool spelled out.
    /// </summary>
    [LibraryImport(XTest)]
    private static partial int XTestFakeButtonEvent(nint display, uint button, [MarshalAs(UnmanagedType.Bool)] bool isPress, nuint delay);

    [LibraryImport(XTest)]
    private static partial int XTestFakeKeyEvent(nint display, uint code, [MarshalAs(UnmanagedType.Bool)] bool isPress, nuint delay);
}
