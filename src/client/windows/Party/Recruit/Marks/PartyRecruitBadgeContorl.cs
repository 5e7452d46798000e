namespace yxMobile;

/// <summary>Control of a button's mark: how many parties look for members for a target. The owner of the list asks for the numbers.</summary>
public sealed class PartyRecruitBadgeContorl : Behaviour
{
    private const int Most = 99;

    private Flow _badge = null!;
    private Label _number = null!;

    /// <summary>The number that the badge shows; -1 before the first.</summary>
    private int m_count = -1;

    public PartyRecruitManager.RecruitType recruitType { get; set; }

    /// <summary>The zone, the quest or the tower.</summary>
    public int paramId { get; set; }

    /// <param name="button">Stands in a flow.</param>
    public static PartyRecruitBadgeContorl Create(Button button, PartyRecruitManager.RecruitType type)
    {
        Flow badge = button.Pinned(Pivot.TopRight);
        PartyRecruitBadgeContorl control = button.Node.Add(new PartyRecruitBadgeContorl { recruitType = type });
        (control._badge, control._number) = (badge, badge.Badge("Recruitments", "", Tones.Reward));
        badge.Node.Active = false;
        return control;
    }

    /// <summary>The number turns pale with its button.</summary>
    public void SetUsable(bool usable) => _badge.Widget.Alpha = usable ? 1 : Tones.Pale;

    protected override void Frame()
    {
        int count = Game.m_partyRecruitManager.getRecruitCount(recruitType, paramId);
        if (count != m_count)
        {
            m_count = count;
            _number.Text = Math.Min(count, Most).ToString(null as IFormatProvider);
            _badge.Node.Active = count > 0;
        }
    }
}
