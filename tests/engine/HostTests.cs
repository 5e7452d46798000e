/*
 * Opens a real SDL window through Host and checks what then arrives in RawInput, App, Pace and
 * Gpu. xUnit makes a new instance for each test, so the constructor opens a fresh window and
 * Dispose closes it again. The input tests put an event into SDL's queue or change a virtual pad,
 * call Host.Frame to have it handled, and read the result from RawInput. Much of the state is
 * static and outlives a test, so a test that changes the data folder, the focus or the video
 * driver sets it back itself.
 */
using System.Runtime.InteropServices;
using Engine;
using SDL;
using Xunit;
using static SDL.SDL3;
using GLEnum = Silk.NET.OpenGL.GLEnum;

namespace EngineTests;

/// <summary>A window that nobody sees, with events as the system sends them.</summary>
public sealed unsafe class HostTests : IDisposable
{
    /// <summary>
    /// Carries the strength from the Rumble callback to the test. SDL calls that method through a
    /// plain function pointer, so it is static and has no instance to write to.
    /// </summary>
    private static float s_rumble;

    public HostTests()
    {
        RawInput.Reset();
        // SDL drops pad input while no window of the program has the focus, and a hidden window
        // has none. Without this hint the virtual pads would stay silent.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
        Host.Open("Test", 800, 600, hidden: true);
        Host.Frame(0.01);
    }

    public void Dispose()
    {
        Host.Close();
        RawInput.Reset();
        SDL_ResetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS);
    }

    [Fact]
    public void A_picture_is_still_there_in_the_next_window()
    {
        // Two pixels of four bytes each, side by side.
        var picture = new Texture(2, 1, [1, 2, 3, 4, 5, 6, 7, 8]);
        Assert.NotEqual(0u, picture.Handle);
        Host.Close();
        Host.Open("Test", 800, 600, hidden: true);
        // Only the second pixel is replaced, so the first four bytes can be right only if the
        // picture was carried over from the closed window.
        picture.Write(1, 0, 1, 1, [9, 9, 9, 9]);
        byte[] seen = new byte[8];
        // The handle is read again here because the new window has its own GL context, in which
        // the old number need not mean this picture.
        Gpu.Gl!.BindTexture(GLEnum.Texture2D, picture.Handle);
        fixed (byte* p = seen)
        {
            Gpu.Gl.GetTexImage(GLEnum.Texture2D, 0, GLEnum.Rgba, GLEnum.UnsignedByte, p);
        }
        Assert.Equal([1, 2, 3, 4, 9, 9, 9, 9], seen);
    }

    [Fact]
    public void A_crash_file_tells_what_happened_but_no_secrets()
    {
        string before = App.DataFolder;
        App.DataFolder = Directory.CreateTempSubdirectory("crash").FullName;
        // Read at once, because only some files are kept and the twelve writes below may push this
        // one out.
        string text = File.ReadAllText(CrashFile.Write(new InvalidOperationException("The bridge broke: token=abc123 for Mira"))!);
        for (int i = 0; i < 12; i++)
        {
            CrashFile.Write("again");
        }
        int kept = Directory.GetFiles(Path.Combine(App.DataFolder, "crashes")).Length;
        Directory.Delete(App.DataFolder, recursive: true);
        // Set back before the assertions, so that a failing one does not leave later tests with a
        // deleted folder.
        App.DataFolder = before;
        Assert.Contains("The bridge broke", text);
        Assert.Contains("Mira", text);
        Assert.DoesNotContain("abc123", text);
        // Thirteen files were written, and at most ten may remain.
        Assert.InRange(kept, 1, 10);
    }

    [Theory]
    [InlineData(SDL_Scancode.SDL_SCANCODE_W, SDL_Keycode.SDLK_Z, KeyCode.W, KeyCode.Z)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_4, SDL_Keycode.SDLK_1, KeyCode.Digit4, KeyCode.Digit1)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_KP_1, SDL_Keycode.SDLK_KP_1, KeyCode.Keypad1, KeyCode.Keypad1)]
    public void Keys_are_known_by_place_and_by_sign_and_repeats_only_type(SDL_Scancode scancode, SDL_Keycode sign, KeyCode place, KeyCode typed)
    {
        // The first case is a keyboard where the key in the place of W types Z: KeyDown goes by
        // the place, Typed by the sign.
        SDL_Event e = default;
        e.key.type = SDL_EventType.SDL_EVENT_KEY_DOWN;
        (e.key.scancode, e.key.key, e.key.mod, e.key.down) = (scancode, sign, SDL_Keymod.SDL_KMOD_LCTRL, true);
        SDL_PushEvent(&e);
        Host.Frame(0.01);
        Assert.True(RawInput.KeyDown(place));
        Assert.Equal(new Typing("", typed, KeyModifiers.Control, false), Assert.Single(RawInput.Typed.ToArray()));
        // SDL_PushEvent copies the event, so the same variable can be changed and sent again. A
        // key that repeats is no new press, but it still types.
        e.key.repeat = true;
        SDL_PushEvent(&e);
        Host.Frame(0.01);
        Assert.False(RawInput.KeyDown(place));
        Assert.True(Assert.Single(RawInput.Typed.ToArray()).Repeat);
    }

    [Fact]
    public void Places_are_pixels_from_the_lower_left_corner_and_fingers_get_small_numbers()
    {
        SDL_Event e = default;
        // SDL counts from the top, so 599 is the lowest row of a window 600 high and becomes 0.
        e.motion.type = SDL_EventType.SDL_EVENT_MOUSE_MOTION;
        (e.motion.x, e.motion.y) = (10, 599);
        SDL_PushEvent(&e);
        // SDL_Event is a union whose kinds share the same bytes, so what the mouse event left must
        // be cleared first.
        e = default;
        e.tfinger.type = SDL_EventType.SDL_EVENT_FINGER_DOWN;
        (e.tfinger.fingerID, e.tfinger.x, e.tfinger.y) = ((SDL_FingerID)123456789012, 0.25f, 0.25f);
        // SDL gives fingers as fractions of the window: 0.25 * 800 = 200 across, and (1 - 0.25) *
        // 600 = 450 from below. The huge finger number becomes 0 for the first finger.
        SDL_PushEvent(&e);
        Host.Frame(0.01);
        Assert.Equal(new Vector2(10, 0), RawInput.Mouse);
        Assert.Equal(new Touch(0, new(200, 450), Vector2.Zero, TouchPhase.Began), Assert.Single(RawInput.Touches.ToArray()));
    }

    [Fact]
    public void A_composed_text_counts_its_cursor_in_our_characters()
    {
        // The first sign takes two chars in UTF-16 but counts as one for SDL. A start of 1
        // therefore becomes a cursor of 2, while the length stays 2 for the other two signs.
        nint text = Marshal.StringToCoTaskMemUTF8("𠮷野家");
        SDL_Event e = default;
        e.edit.type = SDL_EventType.SDL_EVENT_TEXT_EDITING;
        e.edit.text = (byte*)text;
        (e.edit.start, e.edit.length) = (1, 2);
        SDL_PushEvent(&e);
        Host.Frame(0.01);
        // The event holds only the pointer, so the text must live until the frame has read it.
        Marshal.FreeCoTaskMem(text);
        Assert.Equal(("𠮷野家", 2, 2), (RawInput.Composing, RawInput.ComposingCursor, RawInput.ComposingLength));
    }

    [Theory]
    [InlineData(0x054C, 0x09CC, GamePadKind.PlayStation4)]
    [InlineData(0x054C, 0x0CE6, GamePadKind.PlayStation5)]
    [InlineData(0x045E, 0x02EA, GamePadKind.Xbox)]
    [InlineData(0x057E, 0x2009, GamePadKind.Switch)]
    public void Pads_are_told_apart_pressed_shaken_and_unplugged(int maker, int product, GamePadKind kind)
    {
        // SDL recognises the layout of this description by its size, which is why the version is a
        // sizeof.
        SDL_VirtualJoystickDesc pad = default;
        (pad.version, pad.type, pad.vendor_id, pad.product_id, pad.naxes, pad.nbuttons) = ((uint)sizeof(SDL_VirtualJoystickDesc), 1,
            (ushort)maker, (ushort)product, 6, 15);
        pad.Rumble = &Rumble;
        SDL_JoystickID id = SDL_AttachVirtualJoystick(&pad);
        Host.Frame(0.01);
        Assert.Equal(kind, RawInput.Pad?.Kind);
        SDL_Joystick* joystick = SDL_GetJoystickFromID(id);
        SDL_SetJoystickVirtualButton(joystick, 1, true);
        // SDL's vertical axis points down, so its lowest value is a stick pushed fully up, (0, 1).
        SDL_SetJoystickVirtualAxis(joystick, 1, short.MinValue);
        // SDL passes on the state of a virtual pad when it updates its joysticks, so one frame may
        // be too early. The button is therefore checked as held, not as just pressed.
        Host.Frame(0.01);
        Host.Frame(0.01);
        Assert.True(RawInput.Pad!.Button(GamePadButton.East));
        Assert.Equal(new Vector2(0, 1), RawInput.Pad.LeftStick);
        RawInput.Pad.Rumble(0.5f, 1, 0.1f);
        // No frame runs in between: the strength must have reached the callback when the call
        // returns. The tolerance covers the rounding to 16 bits.
        Assert.Equal(0.5f, s_rumble, 0.01f);
        SDL_DetachVirtualJoystick(id);
        Host.Frame(0.01);
        Assert.Null(RawInput.Pad);
    }

    [Fact]
    public void Losing_the_focus_lets_go_of_keys_and_writes_the_settings()
    {
        string before = App.DataFolder;
        App.DataFolder = Directory.CreateTempSubdirectory("focus").FullName;
        StoredSettings.SetInt("a", 1);
        // The key is never released, so only the loss of focus can let go of it.
        RawInput.InjectKey(KeyCode.W, true);
        Host.Frame(0.01);
        SDL_Event e = default;
        e.window.type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST;
        SDL_PushEvent(&e);
        Host.Frame(0.01);
        Assert.Equal((false, false, true), (App.HasFocus, RawInput.Key(KeyCode.W), File.Exists(Path.Combine(App.DataFolder, "settings.json"))));
        // The focus is static state too, and later tests expect to have it.
        App.TellFocus(true);
        App.DataFolder = before;
    }

    [Fact]
    public void What_full_screen_gives_up_comes_back_in_a_smaller_window()
    {
        // The driver is chosen when SDL's video part starts, so the hidden window has to go before
        // another driver can be asked for.
        Host.Close();
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "offscreen"); // a window that counts as seen
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        Host.Open("Test", 640, 360);
        Pace.Care = Care.Fine;
        // Six seconds at 50 frames a second give no reason to lower the care.
        Assert.Equal(Care.Fine, After(640, 360, frames: 300, seconds: 0.02));
        // Thirty seconds at only ten frames a second do.
        Assert.Equal(Care.Swift, After(1280, 720, frames: 300, seconds: 0.1));
        Assert.Equal(Care.Swift, After(1200, 675, frames: 9, seconds: 0.02)); // between the two it stays as it is, else the edge that is dragged would switch it
        // The care returns within nine frames, without a long time of measuring.
        Assert.Equal(Care.Fine, After(640, 360, frames: 9, seconds: 0.02));
        // The same middle size that kept Swift above now keeps Fine, so it is the state before
        // that decides.
        Assert.Equal(Care.Fine, After(1200, 675, frames: 9, seconds: 0.02));
        // The frames are quick this time and last only 0.18 seconds, so Swift comes from what was
        // learned at this size, not from a new measurement.
        Assert.Equal(Care.Swift, After(1280, 720, frames: 9, seconds: 0.02));
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", null);

        // Frames get their length as a number and do not wait for it, so minutes of play could
        // pass in moments.
        static Care After(int width, int height, int frames, double seconds)
        {
            Host.Resize(width, height);
            for (int i = 0; i < frames; i++)
            {
                Host.Frame(seconds);
            }
            return Pace.Care;
        }
    }

    [Fact]
    public void A_picture_that_cannot_be_written_ends_in_one_sentence_and_in_order()
    {
        bool hasQuit = false;
        App.Quitting += Quit;
        // A folder cannot be opened as a file for writing, which makes the picture fail.
        string file = Path.GetTempPath(); // a folder
        string message = Assert.Throws<HostException>(() => Host.Run(seconds: 0, file)).Message;
        App.Quitting -= Quit;
        // Quitting must be raised even though Run ends with an exception.
        Assert.True(hasQuit);
        Assert.Contains(file, message);
        Assert.DoesNotContain('\n', message);

        void Quit() => hasQuit = true;
    }

    /// <summary>
    /// SDL calls this from native code with strengths from 0 to 65535, so the signature and calling
    /// convention must match its description of a pad. Returning true reports success.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static SDLBool Rumble(nint state, ushort low, ushort high)
    {
        s_rumble = low / 65535f;
        return true;
    }
}
