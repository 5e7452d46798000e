using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// The clipboard under X11. The window library's own can end the program: when another program copies at the same moment as the game, it
/// frees the list of what the game offers and reads it for the next one who asks (SDL issue 16245, mended on 2026-09-08). With a package
/// that is newer than that, this folder can go, and <see cref="Device.Clipboard"/> asks the library again.
/// </summary>
/// <remarks>Copying and pasting are for the main thread. A thread of its own answers the programs that paste, also while a frame takes long.</remarks>
[SuppressMessage("Design", "CA1001", Justification = "It lives as long as the program.")]
public sealed unsafe class X11Clipboard
{
    private const uint RequestHead = 64, MostUnits = 1 << 22;

    /// <summary>After a program did not answer. Presses made while the game waited for it come within this time, and are not for another wait each.</summary>
    private static readonly TimeSpan s_rest = TimeSpan.FromSeconds(0.5);

    private static readonly Lazy<X11Clipboard?> s_shared = new(Open);

    private readonly string? _display;
    private readonly X11Connection _server;
    private readonly Lock _lock = new();
    private readonly uint _targets, _timestamp, _text, _plain, _plainUtf8;
    private readonly uint _longest;
    private string? _copied; // null while another program has the clipboard
    private int _copies; // not yet told to the server
    private uint _since;
    private long? _unansweredAt; // a timestamp

    /// <param name="display">Null for the one that the environment names.</param>
    public X11Clipboard(string? display)
    {
        _display = display;
        _server = new(display);
        (_targets, _timestamp, _text) = (_server.Atom("TARGETS"), _server.Atom("TIMESTAMP"), _server.Atom("TEXT"));
        (_plain, _plainUtf8) = (_server.Atom("text/plain"), _server.Atom("text/plain;charset=utf-8"));
        _longest = Math.Min(Xcb.GetLongestRequest(_server.Handle), MostUnits) * 4 - RequestHead;
        new Thread(Serve) { IsBackground = true, Name = "Clipboard" }.Start();
    }

    /// <summary>Null where the library that speaks with the X server is missing. It lives until the program ends.</summary>
    public static X11Clipboard? Shared => s_shared.Value;

    public string Text
    {
        get
        {
            lock (_lock)
            {
                if (_copied is not null)
                {
                    return _copied;
                }
            }
            if (_unansweredAt is { } then && Stopwatch.GetElapsedTime(then) < s_rest)
            {
                return "";
            }
            try
            {
                using var reader = new X11ClipboardReader(_display);
                string text = reader.Read();
                _unansweredAt = reader.IsLate ? Stopwatch.GetTimestamp() : null;
                return text;
            }
            catch (IOException e)
            {
                Log.Warning($"Nothing can be pasted: {e.Message}");
                return "";
            }
        }
        set
        {
            lock (_lock)
            {
                _copied = value;
                _copies++;
            }
            // Who takes the clipboard has to name the server's time. It comes with the notice that this empty change causes.
            _ = Xcb.ChangeProperty(_server.Handle, Xcb.Append, _server.Window, _server.Own, Xcb.StringType, 8, 0, null);
            _ = Xcb.Flush(_server.Handle);
        }
    }

    private static X11Clipboard? Open()
    {
        try
        {
            return new(null);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException or IOException)
        {
            Log.Info($"The clipboard is the window library's: {e.Message}");
            return null;
        }
    }

    private void Serve()
    {
        while (Xcb.WaitForEvent(_server.Handle) is var e && e is not null)
        {
            switch (e->Kind & 0x7F)
            {
                case Xcb.PropertyNotify when e->Property == _server.Own: // other programs may write there too
                    Claim(e->PropertyTime);
                    break;
                case Xcb.SelectionClear:
                    CheckOwner();
                    break;
                case Xcb.SelectionRequest:
                    Answer(*e);
                    break;
            }
            NativeMemory.Free(e);
        }
    }

    private void Claim(uint time)
    {
        _since = time;
        _ = Xcb.SetOwner(_server.Handle, _server.Window, _server.Clipboard, time);
        lock (_lock)
        {
            _copies = Math.Max(_copies - 1, 0);
        }
        CheckOwner(); // somebody may have copied since
    }

    private void CheckOwner()
    {
        bool isOurs = _server.AskOwner() == _server.Window;
        lock (_lock)
        {
            if (!isOurs && _copies == 0)
            {
                _copied = null;
            }
        }
    }

    private void Answer(in Xcb.Event request)
    {
        uint property = request.RequestProperty == 0 ? request.RequestTarget : request.RequestProperty; // old programs leave it out
        Xcb.Event notice = new()
        {
            Kind = Xcb.SelectionNotify,
            NoticeTime = request.RequestTime,
            NoticeWindow = request.Requestor,
            NoticeSelection = request.RequestSelection,
            NoticeTarget = request.RequestTarget,
            NoticeProperty = Give(request.Requestor, property, request.RequestTarget) ? property : 0,
        };
        _ = Xcb.SendEvent(_server.Handle, 0, request.Requestor, 0, &notice);
        _ = Xcb.Flush(_server.Handle);
    }

    /// <returns>False for a kind that a text does not have.</returns>
    private bool Give(uint window, uint property, uint target)
    {
        string? copied;
        lock (_lock)
        {
            copied = _copied;
        }
        if (copied is null)
        {
            return false;
        }
        if (target == _targets)
        {
            return Write(Xcb.AtomType, 32, MemoryMarshal.AsBytes([_targets, _timestamp, _server.Utf8, _plainUtf8, _plain, _text, Xcb.StringType]));
        }
        if (target == _timestamp)
        {
            return Write(Xcb.IntegerType, 32, MemoryMarshal.AsBytes([_since]));
        }
        if (target == Xcb.StringType)
        {
            return Write(target, 8, Encoding.Latin1.GetBytes(copied));
        }
        if (target == _server.Utf8 || target == _plainUtf8 || target == _plain || target == _text)
        {
            return Write(target == _text ? _server.Utf8 : target, 8, Encoding.UTF8.GetBytes(copied));
        }
        return false;

        bool Write(uint type, byte bits, ReadOnlySpan<byte> value)
        {
            if (value.Length > _longest)
            {
                return false; // the server would end the connection
            }
            fixed (byte* first = value)
            {
                _ = Xcb.ChangeProperty(_server.Handle, Xcb.Replace, window, property, type, bits, (uint)(value.Length * 8 / bits), first);
            }
            return true;
        }
    }
}
