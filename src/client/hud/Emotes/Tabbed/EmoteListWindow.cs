/*
 * Shows emotes in a tiled list, choosing them by the page's tab type when CreateEmoteIcons runs.
 */
namespace yxMobile;

/// <summary>A page of all emotes, or of those of one type, five to a row.</summary>
public sealed class EmoteListWindow : EmoteIconWindow
{
    private readonly ItemList<EmoteData> m_wrapContent;

    internal EmoteListWindow(Flow page, LeftLogEmoteFlame2.EmoteTabType type, LeftLogEmoteFlame2 frame) : base(type, frame) =>
        m_wrapContent = page.Tiles<EmoteData>("Icons", MakeTile, EmoteIcon.Size, EmoteIcon.Size);

    public override void CreateEmoteIcons(CharacterEmoteDataSet emotes)
    {
        m_wrapContent.EmptyText = Texts.CHAT_NO_EMOTES;
        m_wrapContent.Show(m_TabType switch
        {
            LeftLogEmoteFlame2.EmoteTabType.Stamp => emotes.GetCharacterEmoteDataList(EmoteData.EmoteType.kStamp),
            LeftLogEmoteFlame2.EmoteTabType.Motion => emotes.GetCharacterEmoteDataList(EmoteData.EmoteType.kMotion),
            _ => [.. emotes.GetCharacterEmoteDataList().Values],
        });
    }

    private Action<EmoteData> MakeTile(Flow cell)
    {
        EmoteIcon icon = MakeIcon(cell);
        // The icon and its click handler are made once per cell, and this action only rebinds
        // them. The handler reads the icon's emote at the time of the click, so a refilled cell
        // acts on its new emote.
        return emote => Bind(icon, emote);
    }
}
