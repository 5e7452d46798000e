namespace yxMobile;

public sealed partial class ReinforceSelectedBaseItem
{
    private const int AvoidMessage = 3166;

    /// <summary>Percent of the base values, for each level from 1.</summary>
    private int[] m_reinforceBonusList = [];

    public int[] bonusList { set => m_reinforceBonusList = value; }

    /// <summary>Shows what so much experience will make of the item.</summary>
    public void SetReinforceExp(int exp, bool isDressUp)
    {
        if (GetItemDataSet() is not { } item)
        {
            return;
        }

        int[]? table = isDressUp ? Game.m_dressUpReinforceWindow.getReinforceExpTable() : Game.m_reinforceWindow.getReinforceExpTable();
        (int now, int cap, _, _) = LevelOf(item);
        ReinforcePreview preview = ReinforcePreview.Of(table ?? [], now, cap, (isDressUp ? item.nDressUpReinforceExp : item.nReinforceExp) + exp);
        m_reinforceLevel.Text = $"{preview.Level} / {cap}";
        m_reinforceLevel.Toned(preview.Level > now ? Tone.Good : Tone.Main);
        m_expProgressBar.Set(preview.Share);
        foreach (Parameter parameter in _parameters)
        {
            parameter.Foresee(item, now, preview.Level, isDressUp, m_reinforceBonusList);
        }
    }

    /// <summary>One value of the item, and in brackets what it will gain.</summary>
    /// <param name="read">The item's own value, that of its kind, and the one with all extras.</param>
    private sealed class Parameter(Flow column, int message, Func<ItemDataSet, (int Own, int OfKind, int Total)> read)
    {
        private readonly Flow _line = column.Row($"{message}", Sizes.Hair);

        private Label Value => field ??= MakeLabels();

        private Label Change { get; set; } = null!;

        /// <summary>Attack and defence gain more than their percentage.</summary>
        public bool IsPlain { get; init; }

        public bool IsForeseen { get; init; } = true;

        public void Show(ItemDataSet item)
        {
            Value.Text = $"{read(item).Total}";
            Value.Toned(Tone.Main);
            Change.Text = "";
        }

        public void Foresee(ItemDataSet item, int level, int next, bool isDressUp, int[] rates)
        {
            Show(item);
            (int own, int ofKind, int total) = read(item);
            if (IsForeseen && ReinforcePreview.GainOf(own, item.existsEquipBaseParam > 0 ? ofKind : null, level, next, IsPlain && !isDressUp, rates) is { } gain)
            {
                Value.Text = $"{total + gain}";
                Value.Toned(Tone.Good);
                Change.Text = $"({gain:+0;-0;+0})";
            }
        }

        private Label MakeLabels()
        {
            _line.Text("Caption", Util.getGameMessage(message), TextStyle.Small, Tone.Second).Grow();
            Label value = _line.Text("Value", style: TextStyle.Small);
            Change = _line.Text("Change", style: TextStyle.Small, tone: Tone.Good);
            return value;
        }
    }
}
