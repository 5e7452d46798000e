using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Asks the program that has the clipboard for its text. The game waits for it, so the time for all of it is short.</summary>
public sealed unsafe class X11ClipboardReader(string? display) : IDisposable
{
    private const int MostBytes = 4 << 20;
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(1);

    private readonly X11Connection _server = new(display);
    private readonly long _start = Stopwatch.GetTimestamp();

    /// <summary>The time is over.</summary>
    public bool IsLate => Stopwatch.GetElapsedTime(_start) >= s_patience;

    /// <returns>Empty when there is no text, or when it does not come in time.</returns>
    public string Read() => Ask("UTF8_STRING", Encoding.UTF8) ?? Ask("STRING", Encoding.Latin1) ?? "";

    /// <returns>Null when it is refused, as old programs do with UTF-8.</returns>
    public string? Ask(string kind, Encoding encoding)
    {
        _ = Xcb.Convert(_server.Handle, _server.Window, _server.Clipboard, _server.Atom(kind), _server.Own, time: 0);
        if (!Await(Xcb.SelectionNotify, out Xcb.Event notice) || notice.NoticeProperty == 0)
        {
            return null;
        }
        var text = new MemoryStream();
        if (Take(text) == _server.Atom("INCR"))
        {
            text.SetLength(0); // it was the length; the text comes in pieces, and an empty one ends it
            long before = -1;
            while (text.Length > before && text.Length < MostBytes)
            {
                if (!Await(Xcb.PropertyNotify, out Xcb.Event change))
                {
                    return null;
                }
                if (change.PropertyState == 0) // else it is our own removal of the last piece
                {
                    before = text.Length;
                    Take(text);
                }
            }
        }
        return encoding.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    public void Dispose() => _server.Dispose();

    /// <summary>Adds what has come, and removes it from the window, which tells the sender that it was read.</summary>
    /// <returns>Its type; 0 for nothing.</returns>
    private uint Take(MemoryStream text)
    {
        uint request = Xcb.AskProperty(_server.Handle, delete: 1, _server.Window, _server.Own, type: 0, offset: 0, MostBytes / 4);
        Xcb.PropertyAnswer* answer = Xcb.GetProperty(_server.Handle, request, 0);
        if (answer is null)
        {
            return 0;
        }
        uint type = answer->Type;
        text.Write(new(answer + 1, (int)(answer->Count * answer->Bits / 8)));
        NativeMemory.Free(answer);
        return type;
    }

    /// <summary>Passes over events of other kinds.</summary>
    /// <returns>False when the time is over.</returns>
    private bool Await(byte kind, out Xcb.Event found)
    {
        _ = Xcb.Flush(_server.Handle);
        while (!IsLate)
        {
            Xcb.Event* e = Xcb.PollForEvent(_server.Handle);
            if (e is null)
            {
                Thread.Sleep(1);
                continue;
            }
            found = *e;
            NativeMemory.Free(e);
            if ((found.Kind & 0x7F) == kind)
            {
                return true;
            }
        }
        found = default;
        return false;
    }
}
