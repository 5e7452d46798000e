namespace yxMobile;

/// <summary>Tiles or cards of which one is chosen. A click chooses; with keys the focus does, and the key that confirms goes on.</summary>
public sealed class ChoiceGroup : Behaviour
{
    private const float Pop = 1.12f;

    private readonly List<(Node Node, Action<bool> Show)> _choices = [];
    private bool _hadFocus, _leadsToChosen;

    public required Action Confirm { get; init; }

    /// <summary>-1 for none.</summary>
    public int selectCursor
    {
        get;
        set
        {
            bool isNew = field != value;
            field = value;
            for (int i = 0; i < _choices.Count; i++)
            {
                _choices[i].Show(i == value);
            }
            if (!isNew || Chosen is not { } chosen)
            {
                return;
            }
            chosen.LocalScale = new(Pop, Pop, 1);
            ScaleTween.Begin(chosen, Times.Release, Vector3.One);
            _leadsToChosen |= _hadFocus;
        }
    } = -1;

    public Node? Chosen => (uint)selectCursor < _choices.Count ? _choices[selectCursor].Node : null;

    /// <param name="show">Gives it the look of the chosen one, or takes that away.</param>
    public void Add(Flow choice, Action<bool> show, Action choose)
    {
        _choices.Add((choice.Node, show));
        choice.Clickable().OnClick.Add(() => (EventCamera.Scheme == Scheme.Controller && choice.Node == Chosen ? Confirm : choose)());
        choice.Node.Steered().onFocusNavigate = focused =>
        {
            if (!focused || EventCamera.Scheme != Scheme.Controller || choice.Node == Chosen)
            {
                return;
            }

            // Keys that only come into the group must not change the choice.
            if (_hadFocus)
            {
                choose();
            }
            else
            {
                _leadsToChosen = true;
            }
        };
    }

    /// <summary>A picture above its name.</summary>
    public Flow AddCard(Flow row, string name, string sprite, int size, Action choose)
    {
        Flow card = row.Column($"Option{_choices.Count}", Sizes.Small).On(Ground.Row).Padded(Sizes.Group, Sizes.Wide).Holding(Pivot.Centre);
        card.Icon("Picture", sprite, size);
        card.Text("Label", name);
        Add(card, chosen => card.Ground = chosen ? Ground.Chosen : Ground.Row, choose);
        return card;
    }

    public void Clear()
    {
        _choices.Clear();
        selectCursor = -1;
    }

    protected override void LateFrame()
    {
        if (_leadsToChosen && EventCamera.Scheme == Scheme.Controller && EventCamera.Hovered != Chosen)
        {
            ZQUIKeyNavigation.SetFocus(Chosen);
        }
        _leadsToChosen = false;
        _hadFocus = EventCamera.NavTarget is { } at && at.Live() && at.IsBelow(Node);
    }

    protected override void TurnedOff() => _hadFocus = _leadsToChosen = false;
}
