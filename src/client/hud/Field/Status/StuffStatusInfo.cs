/*
 * Writes the player's stuff and its rate of decrease on a debug label, as percentages and raw
 * numbers. Refresh formats the text only when one of the two raw numbers differs from the
 * remembered pair.
 */
namespace yxMobile;

/// <summary>For developers: the exact stuff value and how fast it falls.</summary>
public sealed class StuffStatusInfo(Label label) : FieldView
{
    private int m_lastStuff = -1, m_lastStuffDecrSpd = -1;

    public static void Create(Flow place)
    {
        Label label = place.Paragraph("StuffStatusInfo", style: TextStyle.Tiny);
        label.Node.Add(new StuffStatusInfo(label));
    }

    protected override void Refresh(GameDataSet game)
    {
        PlayerDataSet me = game.m_myStatus;
        // Switching off empties the label and resets the pair to -1, so switching on again writes
        // the text even for unchanged values.
        if (!game.IsSwitchedOn(DeveloperSwitches.StuffStatusInfo))
        {
            (label.Text, m_lastStuff, m_lastStuffDecrSpd) = ("", -1, -1);
        }
        else if ((m_lastStuff, m_lastStuffDecrSpd) != (me.GetStuff(), me.GetStuffDecrSpd()))
        {
            (m_lastStuff, m_lastStuffDecrSpd) = (me.GetStuff(), me.GetStuffDecrSpd());
            label.Text = $"Stuff: {me.getStuffPercent():F4}% {m_lastStuff}\nSpd: {me.getStuffDecrSpdPercent():F4}% {m_lastStuffDecrSpd}";
        }
    }
}
