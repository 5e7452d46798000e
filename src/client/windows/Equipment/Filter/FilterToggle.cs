/*
 * Holds one reusable button of a grid: SetData fills and shows it, ResetData empties and hides it.
 * A click flips it through ChangeValue, which stores the state and then tells the callback, so the
 * callback reads the new IsOn.
 */
namespace yxMobile;

/// <summary>One entry of the filter window's choice.</summary>
public sealed class FilterToggle
{
    public const int NoId = -1;

    private const int Width = 168;

    private readonly Button _button;
    private ButtonKind _chosenKind;
    private Action<FilterToggle>? _changed;
    private bool _isEnabled;

    public FilterToggle(Flow grid, int index)
    {
        _button = grid.Button($"Toggle{index}", "", ButtonKind.Paper, height: Sizes.SmallButton).Wide(Width);
        _button.OnClick.Add(() =>
        {
            if (_isEnabled)
            {
                ChangeValue(!IsOn);
            }
        });
    }

    public int ID { get; private set; } = NoId;

    /// <summary>
    /// Setting this only stores the state and repaints the button. ChangeValue also calls back, so
    /// a caller can switch a toggle off quietly here.
    /// </summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            _button.Node.Get<ButtonSkin>()!.Kind = value ? _chosenKind : ButtonKind.Paper;
        }
    }

    public ZQUIKeyNavigation KeyNavi => _button.Node.Get<ZQUIKeyNavigation>()!;

    public void SetData(int id, string name, ButtonKind chosenKind, Action<FilterToggle> callback)
    {
        (ID, _chosenKind, _changed) = (id, chosenKind, callback);
        IsOn = false;
        _button.SetText(name);
        _button.SetShown(true);
        // Lifts a lock left from an earlier use of the same button.
        SetEnabled(true);
    }

    public void ResetData()
    {
        (ID, _changed) = (NoId, null);
        IsOn = false;
        _button.SetShown(false);
    }

    public void ChangeValue(bool value)
    {
        IsOn = value;
        _changed?.Invoke(this);
    }

    /// <summary>One that may not be turned off stays bright: only its clicks do nothing.</summary>
    public void SetEnabled(bool enabled) => _isEnabled = enabled;
}
