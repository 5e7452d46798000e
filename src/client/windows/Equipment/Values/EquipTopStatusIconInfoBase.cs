/*
 * Fills one row of a list with a picture, a title and up to two lines of text, taken from a Data
 * record. The constructor stacks an icon slot and an item thumbnail in one place; SetData shows
 * one of them and colours the texts by the record's fluctuation. A row keeps no record of its own,
 * so it can be given another one at any time.
 */
namespace yxMobile;

/// <summary>A skill, a potential or an item with its text. Its colour tells whether a change adds it or takes it away.</summary>
public class EquipTopStatusIconInfoBase
{
    private const int IconSize = 48;

    private readonly ItemSlot m_iconBase;
    private readonly EquipThumbnail m_thumbnail;
    private readonly Label m_titleLabel, m_infoLabel;

    public EquipTopStatusIconInfoBase(Flow row)
    {
        Flow picture = row.Pile("Picture").Wide(IconSize).High(IconSize);
        m_iconBase = picture.Slot("Icon", IconSize);
        m_thumbnail = new(picture, IconSize);
        Flow lines = row.Column("Lines", 0).Grow().Holding(Pivot.Left);
        m_titleLabel = lines.Text("Title");
        m_infoLabel = lines.Paragraph("Info", style: TextStyle.Small, tone: Tone.Second);
        m_infoLabel.MaxLines = 2;
    }

    /// <summary>
    /// Stay comes first and so is the default: a Data built without a fluctuation is drawn
    /// unmarked.
    /// </summary>
    public enum Fluctuations
    {
        Stay, Increase, Decrease
    }

    public virtual void SetData(Data data)
    {
        Tone tone = data.m_fluctuation switch { Fluctuations.Increase => Tone.Good, Fluctuations.Decrease => Tone.Bad, _ => Tone.Main };
        m_titleLabel.Toned(tone).Text = data.m_name;
        // An unmarked text keeps the quieter second tone, while a marked one takes the tone of its
        // title.
        m_infoLabel.Toned(tone == Tone.Main ? Tone.Second : tone).Text = FormatTextCodeToUICode.ConvertToUICode(data.m_info);
        // The two conditions are opposites, so a row used again for another record does not show
        // both pictures.
        m_thumbnail.Node.Active = data.m_itemDataSet is not null;
        m_iconBase.Node.Active = data.m_itemDataSet is null;
        if (data.m_itemDataSet is not null)
        {
            m_thumbnail.setIcon(data.m_itemDataSet, isDressUp: true, thumbnailDownload: false);
        }
        else
        {
            m_iconBase.Show(data.m_iconSpriteName);
        }
    }

    public sealed record Data(string m_name, string m_info)
    {
        /// <summary>Of a potential; -1 for others.</summary>
        public int m_id { get; init; } = -1;

        public int m_lineId { get; init; } = -1;

        public string m_iconSpriteName { get; init; } = "";

        public IReadOnlyList<Detail> m_details { get; init; } = [];

        /// <summary>Shown in place of the icon.</summary>
        public ItemDataSet? m_itemDataSet { get; init; }

        public Fluctuations m_fluctuation { get; init; }
    }

    public sealed record Detail(string m_key, string m_value);
}
