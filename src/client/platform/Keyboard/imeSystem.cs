namespace wrap;

/// <summary>The client's text entry: a keyboard on the screen of a phone, a text field elsewhere. It ends with a text or is cancelled. Main thread.</summary>
public sealed class imeSystem
{
    public const int IME_TYPE_NULL = 0;
    public const int IME_TYPE_INPUT = 1;
    public const int IME_TYPE_COMMITTED = 2;
    public const int IME_TYPE_CANCELED = 3;

    /// <summary>A keyboard that has not come up after so many seconds never will.</summary>
    private const float IME_CANCEL_TIME = 3;

    // The field, in pixels.
    public const int IME_POSW = 300;
    public const int IME_POSH = 200;
    private const int IME_INPUTSIZE = 256;

    /// <summary>The keyboard has been on the screen.</summary>
    private static bool _bIME;
    private static float _fIMETimer;

    private string? ime_text;
    private int ime_status = IME_TYPE_NULL;
    private KeyboardWish _wish = new("", "", KeyboardKind.Text, true, false, false, IME_INPUTSIZE);
    private ScreenKeyboard? ime_keyboard;
    private TextDialog? _field;

    public imeSystem() => (_bIME, _fIMETimer) = (false, 0);

    public enum KEYBOARD_TYPE
    {
        DEFAULT, ASCII_CAPABLE, NUMBERS_AND_PUNCTUATION, URL, NUMBER_PAD, PHONE_PAD, NAME_PHONE_PAD, EMAIL_ADDRESS
    }

    /// <summary>Begins an entry. A keyboard that is open already stays as it is.</summary>
    /// <param name="secure">Nobody may read along.</param>
    public void imeOn(string text, string placeHolderText, KEYBOARD_TYPE keyboardType, bool secure, bool multiline, bool forceSubmit, TextRule? rule = null)
    {
        (ime_text, ime_status) = (text, IME_TYPE_INPUT);
        bool onPhone = Util.isNativeDevicePlayer();
        _wish = new(text, placeHolderText, KindOf(keyboardType), !secure, multiline && !(onPhone && secure), secure, onPhone || multiline ? 0 : IME_INPUTSIZE)
        {
            ForceSubmit = forceSubmit,
            Rule = rule,
        };
        CloseField();
        if (onPhone)
        {
            ime_keyboard ??= ScreenKeyboard.Open(_wish);
        }
    }

    /// <summary>Every frame.</summary>
    public void imeDraw()
    {
        if (ime_status != IME_TYPE_INPUT)
        {
            return;
        }
        if (Util.isNativeDevicePlayer())
        {
            FollowKeyboard();
        }
        else
        {
            FollowField();
        }
    }

    public string imeGetText() => ime_text ?? "";

    /// <returns>The text as it is being typed.</returns>
    public string imeGetInputText() => Util.isNativeDevicePlayer() && ime_keyboard?.Text is { } text ? text : imeGetText();

    /// <returns>What the entry covers, in pixels.</returns>
    [Spare]
    public RectF imeGetKeyboardArea() => Util.isNativeDevicePlayer()
        ? ime_keyboard?.Area ?? default
        : new(Screen.Width / 2 - IME_POSW / 2, Screen.Height / 2 - IME_POSH / 2, IME_POSW, IME_POSH);

    /// <returns>One of the IME_TYPE constants.</returns>
    public int imeGetInfo() => ime_status;

    /// <summary>Cancels the entry on a keyboard or in the chat bar; that in a dialog goes on.</summary>
    public void CloseIme()
    {
        if (ime_keyboard is not null || _wish.IsBar)
        {
            Cancel();
        }
    }

    /// <summary>Cancels the entry wherever it is typed: the screen that asked for it goes.</summary>
    public void Cancel()
    {
        if (ime_status != IME_TYPE_INPUT)
        {
            return;
        }
        if (ime_keyboard is not null)
        {
            ime_keyboard.Text = "";
            ime_keyboard.Close();
        }
        CloseField();
        End(IME_TYPE_CANCELED);
    }

    /// <summary>The result was taken.</summary>
    public void clean()
    {
        ime_status = IME_TYPE_NULL;
        CloseField();
    }

    private static KeyboardKind KindOf(KEYBOARD_TYPE type) => type switch
    {
        KEYBOARD_TYPE.ASCII_CAPABLE => KeyboardKind.Ascii,
        KEYBOARD_TYPE.NUMBERS_AND_PUNCTUATION or KEYBOARD_TYPE.NUMBER_PAD or KEYBOARD_TYPE.PHONE_PAD => KeyboardKind.Number,
        KEYBOARD_TYPE.URL => KeyboardKind.Url,
        KEYBOARD_TYPE.EMAIL_ADDRESS => KeyboardKind.Email,
        _ => KeyboardKind.Text,
    };

    private void FollowKeyboard()
    {
        bool shows = ime_keyboard is { } k && (k.IsVisible || k.Area != default);
        if (!_bIME)
        {
            _fIMETimer = shows ? 0 : _fIMETimer + FrameTime.Delta;
            _bIME = shows;
            if (_fIMETimer >= IME_CANCEL_TIME)
            {
                End(IME_TYPE_CANCELED);
            }
        }
        if (ime_keyboard is not { } keyboard)
        {
            return;
        }
        if (keyboard.IsDone)
        {
            if (!keyboard.IsVisible) // the result waits until it has gone
            {
                ime_text = keyboard.Text;
                keyboard.Close();
                End(ResultOf(ime_text));
            }
        }
        else if (_bIME && !(keyboard.IsActive && !keyboard.IsCancelled && shows))
        {
            keyboard.Close();
            End(IME_TYPE_CANCELED);
        }
    }

    private void FollowField()
    {
        _field ??= TextDialog.Open(_wish);
        if (_field is null)
        {
            return;
        }
        if (!_field.Live())
        {
            _field = null; // it went with its scene
            End(IME_TYPE_CANCELED);
            return;
        }
        ime_text = _field.Text;
        if (_field.Result != TextDialog.Answer.None)
        {
            ime_status = _field.Result == TextDialog.Answer.Done ? ResultOf(ime_text) : IME_TYPE_CANCELED;
            CloseField();
        }
    }

    private static int ResultOf(string? text) => string.IsNullOrEmpty(text) ? IME_TYPE_CANCELED : IME_TYPE_COMMITTED;

    private void End(int status)
    {
        ime_keyboard = null;
        ime_status = status;
        (_bIME, _fIMETimer) = (false, 0);
    }

    private void CloseField()
    {
        _field?.Close();
        _field = null;
    }
}
