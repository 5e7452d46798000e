using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks how many.</summary>
public sealed class NumSelectWindow : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/NumSelectWindow";

    private const int MES_TITLE = 533, MES_OK = 988, MES_CANCEL = 46;
    private const int Width = 376, Height = 300, Inside = 24, Step = 56, TitleY = 84, AmountY = 32, BarY = -28;

    private Node? _owner;
    private Action<int>? _action;
    private int _max, _min;

    public required Label Amount { get; init; }
    public required Slider Bar { get; init; }

    public int Number { get; private set; }

    public override bool CheckFocus() => IsOn && Node.Get<Focusing>()!.IsTop;

    /// <param name="owner">Hears "OnNumSelectClosed" afterwards.</param>
    /// <param name="action">Gets the number, or -1. It may destroy the window.</param>
    public void init(Node? owner, int max, int min, Action<int> action)
    {
        (_owner, _max, _min, _action) = (owner, Math.Max(max, min), min, action);
        Set(min);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        Node window = root.Dialog("glyph_help-circle", ButtonKind.Plain, Width, Height);
        window.Text("Title", Util.getGameMessage(MES_TITLE), TextStyle.Button, Tones.OnPaper.Main, 0, TitleY);
        NumSelectWindow? view = null;
        float first = Inside + Step / 2f - Width / 2f, last = -first, plus = last - Step - Sizes.Base;
        int room = (int)(plus - first) - Step - 2 * Sizes.Base;
        Sprite well = window.Well("Well", (first + plus) / 2, AmountY, room, Step, onPaper: true);
        Label amount = well.Node.Text("Amount", "", TextStyle.Number, Tones.OnPaper.Main, depth: 3);
        window.IconButton("Minus", "glyph_minus", ButtonKind.Plain, first, AmountY, static () => { }, Step).Node.Add(new PressButton { m_action = () => view!.Set(view.Number - 1) });
        window.IconButton("Plus", "glyph_plus", ButtonKind.Plain, plus, AmountY, static () => { }, Step).Node.Add(new PressButton { m_action = () => view!.Set(view.Number + 1) });
        Button most = window.TextButton("Max", Util.getGameMessageFromLabel("DIALOG_MAX", "Max"), ButtonKind.Plain, last, AmountY, Step, () => view!.Set(view._max));
        most.Node.GetBelow<Label>()!.FontSize = TextStyle.Strong.Size;
        Slider bar = window.Slider("Bar", 0, 0, BarY, Width - 2 * Inside - 8, () => view!.Slide());
        view = root.Add(new NumSelectWindow { Amount = amount, Bar = bar });
        window.Answer("BtnNo", Util.getGameMessage(MES_CANCEL), ButtonKind.Plain, 0, 2, () => view.Finish(-1));
        Button yes = window.Answer("BtnYes", Util.getGameMessage(MES_OK), ButtonKind.Yes, 1, 2, () => view.Finish(view.Number));
        root.Get<Focusing>()!.First = yes.Node;
    });

    private void Set(int number)
    {
        Number = Math.Clamp(number, _min, _max);
        Amount.Text = UIUtility.GetNumberInsertCommma(Number);
        Bar.Steps = Math.Max(2, Math.Min(_max - _min + 1, 1000));
        Bar.Value = _max > _min ? (float)(Number - _min) / (_max - _min) : 1;
    }

    private void Slide()
    {
        int number = _min + (int)MathF.Round(Bar.Value * (_max - _min));
        if (number != Number)
        {
            Number = number;
            Amount.Text = UIUtility.GetNumberInsertCommma(number);
        }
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
