/*
 * Builds a hidden panel of ten fixed rows and fills them with the icons and names of one
 * character's buffs. Create makes the rows once and pins the panel's top left corner to the right
 * edge of the given gauge. Open then only rewrites the rows; it does not activate the layer, which
 * Create leaves inactive.
 */
namespace yxMobile;

/// <summary>Lists the buffs of a member of the party by name, beside the gauges.</summary>
public sealed class BuffStatusWidget : Behaviour
{
    private const int Rows = 10, Width = 280, AboveDisplay = 2;

    private readonly BuffDetailsListItem[] _rows;

    private BuffStatusWidget(Flow paper) => _rows = [.. Enumerable.Range(0, Rows).Select(_ => BuffDetailsListItem.Short(paper.Row("Buff", Sizes.Small)))];

    /// <summary>Whose buffs it showed last.</summary>
    public int openCharacterId { get; private set; }

    /// <param name="m_mobilePosition">It stands right of this.</param>
    public static BuffStatusWidget Create(Node parent, Flow m_mobilePosition)
    {
        Node layer = parent.Add("BuffStatusWidget").Panel(AboveDisplay).Node;
        layer.Active = false;
        Flow paper = Flow.ColumnOn(layer, "Paper", Sizes.Hair).On(Ground.Paper).Padded(Sizes.Wide, Sizes.Base).Wide(Width);
        paper.Widget.Pivot = Pivot.TopLeft;
        paper.Pin = () =>
        {
            Vector3 corner = Vector3.Transform(m_mobilePosition.Node.Position, layer.WorldToLocal);
            return new(corner.X + m_mobilePosition.Widget.Width, corner.Y);
        };
        return layer.Add(new BuffStatusWidget(paper));
    }

    public void Open(PlayerDataSet? playerData, int maxBuffNum, int characterId)
    {
        openCharacterId = characterId;
        if (playerData is null)
        {
            return;
        }
        ReadOnlySpan<PlayerDataSet.Buff_Detail> buffs = playerData.FirstBuffs(maxBuffNum);
        for (int i = 0; i < Rows; i++)
        {
            // The rows last from call to call, so those past the end of the list are switched off:
            // with 3 buffs, rows 0 to 2 show and 3 to 9 hide.
            _rows[i].Node.Active = i < buffs.Length;
            if (i < buffs.Length)
            {
                _rows[i].SetData(buffs[i].iconIndex, Game.GetPartyBuffName(buffs[i].skillId));
            }
        }
    }
}
