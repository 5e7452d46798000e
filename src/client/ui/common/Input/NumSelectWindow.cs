using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks how many. The number can also be typed, and the wheel steps it.</summary>
public sealed class NumSelectWindow : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/NumSelectWindow";

    private const int Width = 376, Height = 312, Inside = 24, Step = 56, TitleY = 100, AmountY = 42, BarY = -20, MostBarSteps = 100;

    private static readonly MultiKeyInput s_keys = new();

    private Node? _owner;
    private Action<int>? _action;
    private int _max, _min;

    /// <summary>The bar is coarser than the number: while it follows, it must not lead.</summary>
    private bool _barFollows;

    /// <summary>The digits so far; null when the number was last changed in another way, and the next digit begins a new one.</summary>
    private long? _typed;

    /// <summary>Notches of the wheel that have not changed the number yet: a touch pad tells small parts of one.</summary>
    private float _turned;

    public required Label Amount { get; init; }
    public required Slider Bar { get; init; }

    public int Number { get; private set; }

    private long Range => (long)_max - _min;

    public override bool CheckFocus() => IsOn && Node.Get<FocusScope>()!.IsTop;

    /// <param name="owner">Hears "OnNumSelectClosed" afterwards.</param>
    /// <param name="action">Gets the number, or -1. It may destroy the window.</param>
    public void init(Node? owner, int max, int min, Action<int> action)
    {
        (_owner, _max, _min, _action) = (owner, Math.Max(max, min), min, action);
        Set(min);
    }

    protected override void Frame()
    {
        if (!CheckFocus())
        {
            return;
        }
        TakeTyping();
        if (RawInput.KeyDown(KeyCode.Backspace))
        {
            s_keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR); // elsewhere it is a way back
        }
        _turned += RawInput.Wheel.Y;
        if ((long)_turned is not 0 and var notches)
        {
            _turned -= notches;
            Set(Number + notches);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        Node window = root.Dialog("glyph_help-circle", ButtonKind.Plain, Width, Height);
        window.Text("Title", Texts.NUMBER_TITLE, TextStyle.Button, Tones.OnPaper.Main, 0, TitleY);
        NumSelectWindow? view = null;
        float first = Inside + Step / 2f - Width / 2f, last = -first, plus = last - Step - Sizes.Base;
        int room = (int)(plus - first) - Step - 2 * Sizes.Base;
        Sprite well = window.Well("Well", (first + plus) / 2, AmountY, room, Step, onPaper: true);
        Label amount = well.Node.Text("Amount", "", TextStyle.Number, Tones.OnPaper.Main, depth: 3);
        amount.Overflow = Overflow.Shrink;
        amount.MaxLines = 1;
        amount.SetSize(room - Sizes.Wide, Step);
        window.IconButton("Minus", "glyph_minus", ButtonKind.Plain, first, AmountY, static () => { }, Step)
            .Node.Add(new PressButton { m_action = () => view!.Set(view.Number - 1L) });
        window.IconButton("Plus", "glyph_plus", ButtonKind.Plain, plus, AmountY, static () => { }, Step)
            .Node.Add(new PressButton { m_action = () => view!.Set(view.Number + 1L) });
        Button most = window.TextButton("Max", Util.getGameMessageFromLabel("DIALOG_MAX", "Max"), ButtonKind.Plain, last, AmountY, Step,
            () => view!.Set(view._max));
        most.Node.GetBelow<Label>()!.FontSize = TextStyle.Strong.Size;
        Slider bar = window.Slider("Bar", 0, 0, BarY, Width - 2 * Inside - 8, () => view!.Slide());
        view = root.Add(new NumSelectWindow { Amount = amount, Bar = bar });
        window.Answer("BtnNo", Texts.NUMBER_CANCEL, ButtonKind.Plain, 0, 2, () => view.Finish(-1)).Node.Add<ClosingKeys>();
        Button yes = window.Answer("BtnYes", Texts.MES_INDEX_SP_00770, ButtonKind.Yes, 1, 2, () => view.Confirm());
        bar.Node.GetBelow<ZQUIKeyNavigation>()!.onDown = yes.Node; // both answers are as near
        root.Get<FocusScope>()!.First = yes.Node;
    });

    private void TakeTyping()
    {
        foreach (ref readonly Typing typed in RawInput.Typed)
        {
            if (!typed.Repeat)
            {
                Edit(typed.Key);
            }
        }
    }

    private void Edit(KeyCode key)
    {
        if (key is >= KeyCode.Digit0 and <= KeyCode.Digit9)
        {
            Type((_typed ?? 0) * 10 + (key - KeyCode.Digit0));
        }
        else if (key is >= KeyCode.Keypad0 and <= KeyCode.Keypad9)
        {
            Type((_typed ?? 0) * 10 + (key - KeyCode.Keypad0));
        }
        else if (key == KeyCode.Backspace)
        {
            Type((_typed ?? Number) / 10);
        }
    }

    private void Type(long number)
    {
        Set(number);
        _typed = Math.Min(number, _max);
    }

    private void Set(long number)
    {
        Show(number);
        _barFollows = true;
        Bar.Steps = (int)Math.Clamp(Range, 1, MostBarSteps) + 1;
        Bar.Value = Range > 0 ? (float)(((double)Number - _min) / Range) : 1;
        _barFollows = false;
    }

    private void Slide()
    {
        if (!_barFollows)
        {
            Show(_min + (long)Math.Round((double)Bar.Value * Range));
        }
    }

    private void Show(long number)
    {
        _typed = null;
        Number = (int)Math.Clamp(number, _min, _max);
        Amount.Text = UIUtility.GetNumberInsertCommma(Number);
    }

    private void Confirm()
    {
        TakeTyping(); // clicks are told before the frame, and Enter may come with the last digit
        Finish(Number);
    }

    private void Finish(int number)
    {
        _action?.Invoke(number);
        if (this.Live())
        {
            Node.Active = false;
        }
        if (_owner.Live())
        {
            _owner.Tell("OnNumSelectClosed");
        }
    }
}
