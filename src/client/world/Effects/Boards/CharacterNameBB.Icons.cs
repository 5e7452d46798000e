/*
 * Keeps the icons beside the name and the animated hint above the rows. The setters turn numbers
 * or flags into a sprite name, and ShowIcon makes, changes or hides the sprite, then has
 * ArrangeIcons close the gaps. Arrange calls ArrangeIcons too, because the icons start where the
 * printed name ends. The hint hangs from _top and goes its own way through SetTargetActionIcon.
 */
namespace gameMainParts;

/// <summary>The small signs on both sides of the name, and the hint over the target.</summary>
public sealed partial class CharacterNameBB
{
    private const int IconSize = 24, QuestIconSize = 36, HintSize = 34, HintFrameRate = 8;

    /// <summary>Keeps the numbers of quest icons apart from those of the other small icons.</summary>
    private const int QuestIconBase = 100;

    /// <summary>Of each of the two kinds. Another number shows nothing.</summary>
    private const int Pictures = 20;

    private static readonly string[] s_pvpIcons = ["PVP_ICON_001", "PVP_ICON_002", "PVP_ICON_003", "PVP_ICON_004", "PVP_ICON_005"];

    private Sprite? m_smallEmotionIcon, m_pvpIcon, m_userBlockedIcon, m_collectIcon, m_bookIcon;
    private Flipbook? m_targetActionIcon;
    /// <summary>
    /// Last values asked for; -1 stands for nothing, so asking a new board for no icon makes no
    /// sprite.
    /// </summary>
    private int m_smallIconNo = -1, m_targetActionMode = -1;

    /// <summary>A quest's icon, from 1, goes before the other, from 0.</summary>
    public void SetSamllEmotionIcon(int smallIconNo, int questIconNo)
    {
        // A quest number that is too high counts as none, which lets the other icon through.
        questIconNo = questIconNo > Pictures ? 0 : questIconNo;
        // Quest 3 becomes 103 and small icon 3 stays 3, so a change from one to the other is
        // noticed. Small icon 20 becomes -1.
        int number = questIconNo >= 1 ? questIconNo + QuestIconBase : smallIconNo is >= 0 and < Pictures ? smallIconNo : -1;
        if (number != m_smallIconNo)
        {
            m_smallIconNo = number;
            bool isQuest = questIconNo >= 1;
            ShowIcon(ref m_smallEmotionIcon, number < 0 ? null : isQuest ? $"ICON_QUEST_{questIconNo:D3}" : $"EMO_ICON_{smallIconNo + 1:D3}",
                isQuest ? QuestIconSize : IconSize);
        }
    }

    /// <summary>
    /// Numbers count from 1, and those past the end take the last picture: 7 gives "PVP_ICON_005".
    /// </summary>
    public void SetPvpIcon(int pvpIconNo) => ShowIcon(ref m_pvpIcon, pvpIconNo < 1 ? null : s_pvpIcons[Math.Min(pvpIconNo, s_pvpIcons.Length) - 1]);

    public void SetUserBlockedIcon(bool show) => ShowIcon(ref m_userBlockedIcon, show ? "board_blocked" : null);

    public void SetCollectMarkIcon(bool show) => ShowIcon(ref m_collectIcon, show ? "board_collect" : null);

    public void SetBookMarkIcon(bool show) => ShowIcon(ref m_bookIcon, show ? "board_book" : null);

    /// <summary>Tells what the action button would do. Only talking and fighting have a sign.</summary>
    public void SetTargetActionIcon(int targetActionMode)
    {
        if (targetActionMode == m_targetActionMode)
        {
            return;
        }
        m_targetActionMode = targetActionMode;
        string? prefix = targetActionMode switch
        {
            GameDataSet.TGTACT_MODE_TALK_NPC => "TARGETICON_03_BALLOON_",
            GameDataSet.TGTACT_MODE_BATTLE => "TARGETICON_03_BATTLE_",
            _ => null,
        };
        if (prefix is not null)
        {
            m_targetActionIcon ??= _top.Add("TargetAction").Sprite("", IconDepth).At(0, HintSize / 2f, HintSize, HintSize).Node
                .Add(new Flipbook { Rate = HintFrameRate });
            m_targetActionIcon.Prefix = prefix;
            m_targetActionIcon.Restart();
        }
        // The hint is not a child of the name group, so the group's state has to be asked for
        // here.
        m_targetActionIcon?.Node.Active = prefix is not null && m_nameGroup.Active;
    }

    /// <param name="spriteName">Null hides it.</param>
    private void ShowIcon(ref Sprite? icon, string? spriteName, int size = IconSize)
    {
        // A hidden icon counts as null, so hiding it again, or hiding one never made, ends here.
        // Size need not be compared, as quest and small icons differ in name.
        if (spriteName == (icon is { Node.Active: true } ? icon.SpriteName : null))
        {
            return;
        }
        icon ??= m_nameGroup.Add("Icon").Sprite("", IconDepth);
        icon.SetSize(size, size);
        // A hidden icon keeps its old name; the test above looks at Active first, so the same
        // picture can come back.
        icon.SpriteName = spriteName ?? icon.SpriteName;
        icon.Node.Active = spriteName is not null;
        ArrangeIcons();
    }

    private void ArrangeIcons()
    {
        // The first icon in each call stands nearest the name.
        LineUp(side: -1, m_pvpIcon, m_smallEmotionIcon);
        LineUp(side: 1, m_userBlockedIcon, m_collectIcon, m_bookIcon);
    }

    private void LineUp(int side, params ReadOnlySpan<Sprite?> icons)
    {
        // With a name 100 wide, a PvP icon of 24 is centred at 62 plus Sizes.Hair to the left, and
        // a quest icon of 36 beyond it at 92 plus Sizes.Hair. Missing and hidden icons take no
        // room.
        float x = HalfWidth(m_labelName) + Sizes.Hair;
        foreach (Sprite? icon in icons)
        {
            if (icon is { Node.Active: true })
            {
                icon.Node.LocalPosition = new(side * (x + icon.Width / 2f), NameY, 0);
                x += icon.Width;
            }
        }
    }
}
