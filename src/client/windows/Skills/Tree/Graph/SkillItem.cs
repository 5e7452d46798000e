/*
 * Holds the data of one skill at one level and, when made by Create, draws it on the tree. Clone
 * gives an item with data but no sprites, which can take another level without touching the tree.
 * SetParam stores the data, stops there if nothing is to be drawn, and otherwise sizes and places
 * the parts and ends in SetEnable, which colours them by state. SetEnable, SetFlash and
 * SetEnableFrame reach for the sprites directly and so need an item from Create.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>One skill on the tree. Its look tells whether it is learned, can be learned now, or waits for something.</summary>
public sealed class SkillItem : Behaviour
{
    private const int ActiveSize = 78, PassiveSize = 58, IconShare = 70, SubIconSize = 26, StarSize = 15, FlashSize = 72, FrameMargin = 12;
    private const int ActiveNameY = -59, PassiveNameY = -51, ActiveStarsY = -35, PassiveStarsY = -27, StarsX = -8;
    private const string ActiveBase = "active_normal", PassiveBase = "passive_normal", SelectMark = "small_icon_02", AutoMark = "small_icon_01";

    /// <summary>
    /// These stay null in an item made by Clone; SetParam tests _base on behalf of the others.
    /// </summary>
    private readonly Sprite? _base, _icon, _subIcon, _frame;
    private readonly Widget? _flash;
    private readonly Label? _name;
    /// <summary>
    /// Kept because the stars are made later than the other parts, in SetParam.
    /// </summary>
    private readonly int _depth;

    /// <summary>Null until the skill has more than one level.</summary>
    private Skill4Stars? m_stars;

    public string m_skillNameString = "", m_description = "";
    public bool m_isSucc;

    /// <summary>The number of the icon's image.</summary>
    public int m_iconNo;

    /// <summary>The level that is shown.</summary>
    public SkillInfo? m_info;
    public GroupInfo? m_grpInfo;

    /// <summary>It is learned.</summary>
    public bool m_enable;

    private SkillItem()
    {
    }

    private SkillItem(Node node, int depth)
    {
        // Depths rise from the glow through base and frame to the icon; the small mark, the name
        // and the later stars share the highest.
        _flash = node.Add("Flash").Sprite("glow", depth).At(0, 0, FlashSize, FlashSize);
        _flash.Colour = Tones.Info.WithAlpha(0.4f);
        _flash.Node.Active = false;
        _base = node.Sprite(ActiveBase, depth + 1);
        _frame = node.Add("EnableLearn").Sprite("slot_rarity", depth + 2);
        _icon = node.Add("Icon").Sprite("", depth + 3);
        _subIcon = node.Add("SubIcon").Sprite("", depth + 4);
        _name = node.Text("Name", "", TextStyle.Button, Tones.OnInk.Main, depth: depth + 4); // the tree begins at 70 %
        _name.Outlined();
        _depth = depth;
    }

    /// <summary>Key navigation has come to the node, or left it.</summary>
    public event Action<bool>? onFocusNavigate;

    public string SkillName => m_skillNameString;

    public string SkillDescription => m_description;

    public bool IsSucc => m_isSucc;

    public int IconNo => m_iconNo;

    public SkillInfo? SkillInfo => m_info;

    public GroupInfo? GroupInfo => m_grpInfo;

    /// <summary>
    /// Null without a node or without the component; the setters below use ?. and then do nothing.
    /// </summary>
    public ZQUIKeyNavigation? keyNavigaion => Node?.Get<ZQUIKeyNavigation>();

    public static SkillItem Create(Node parent, int depth)
    {
        Node node = parent.Add("SkillItem");
        return node.Add(new SkillItem(node, depth));
    }

    /// <summary>The data alone, to show another level of the same skill elsewhere.</summary>
    public SkillItem Clone() => new()
    {
        m_skillNameString = m_skillNameString,
        m_description = m_description,
        m_isSucc = m_isSucc,
        m_iconNo = m_iconNo,
        m_info = m_info,
        m_grpInfo = m_grpInfo,
        m_enable = m_enable,
    };

    /// <param name="weak">Takes the data and changes nothing on the screen.</param>
    public void SetParam(SkillInfo info, GroupInfo grpInfo, bool enable, SkillSphereController.IconLearnStatus ils, bool weak)
    {
        (m_info, m_grpInfo, m_enable) = (info, grpInfo, enable);
        (m_skillNameString, m_description, m_isSucc) = (info.m_skillName, info.m_exposition, info.m_isSuccession);
        // Icon numbers count from 1, and lower ones fall back to the first: 0 and 1 both give the
        // start image, 5 gives start + 4.
        m_iconNo = (int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START + Math.Max(info.m_iconNo, 1) - 1;
        // The data is already stored here, which is what a copy is for. A copy returns even
        // without weak, as it has no _base.
        if (weak || _base is null)
        {
            return;
        }
        bool isPassive = grpInfo.m_passiveType != PassiveType.FALSE;
        int size = isPassive ? PassiveSize : ActiveSize;
        _base.SpriteName = isPassive ? PassiveBase : ActiveBase;
        _base.SetSize(size, size);
        _icon!.SpriteName = GuiImage.getItemIconSpriteName(m_iconNo);
        // 70 percent in whole numbers: an active skill of 78 gets an icon of 54, a passive one of
        // 58 gets 40.
        _icon.SetSize(size * IconShare / 100, size * IconShare / 100);
        _frame!.SetSize(size + FrameMargin, size + FrameMargin);
        _name!.Text = m_skillNameString;
        _name.Node.LocalPosition = new(0, isPassive ? PassiveNameY : ActiveNameY, 0);
        ShowSubIcon(grpInfo.m_passiveType, size);
        // Hides stars left over from an earlier skill with several levels; until there has been
        // one, m_stars is null and nothing happens.
        m_stars?.Node.Active = grpInfo.m_maxLevel > 1;
        if (grpInfo.m_maxLevel > 1)
        {
            // Made at the first need and then reused, so repeated calls do not add further rows of
            // stars.
            m_stars ??= Skill4Stars.Create(Node, StarSize, _depth + 4);
            // The stars run to the right from here in steps of 15: -23, -8, 7 and 22, which is
            // nearly centred under the icon.
            m_stars.Node.LocalPosition = new(StarsX - StarSize, isPassive ? PassiveStarsY : ActiveStarsY, 0);
            m_stars.SetStars(info.m_level, isScaleAnim: false);
        }
        SetEnable(enable, ils);
    }

    public void SetEnable(bool f, SkillSphereController.IconLearnStatus ils)
    {
        m_enable = f;
        Colour tint = f ? Tones.AsDrawn : Tones.Greyed;
        (_base!.Colour, _icon!.Colour) = (tint, tint);
        // Neither a learned skill nor one with the status Disable has a frame. For the rest, the
        // colour below tells Enable from the other states.
        _frame!.Node.Active = !f && ils != SkillSphereController.IconLearnStatus.Disable;
        _frame.Colour = ils == SkillSphereController.IconLearnStatus.Enable ? Tones.Yes : Tones.Reward;
        // Being learned is tested first, so ils has no say then; the good colour needs a skill
        // that is not learned and has the status Enable.
        _name!.Colour = f ? Tones.OnInk.Main : ils == SkillSphereController.IconLearnStatus.Enable ? Tones.OnInk.Good : Tones.OnInk.Disabled;
    }

    /// <summary>The glow of a learned skill.</summary>
    public void SetFlash(bool f, float scale)
    {
        _flash!.Node.Active = f;
        _flash.Node.LocalScale = new(scale, scale, 1);
    }

    /// <summary>The size of the frame around a skill that can be learned.</summary>
    public void SetEnableFrame(float scale) => _frame!.Node.LocalScale = new(scale, scale, 1);

    /// <summary>
    /// Does nothing when the node has no touch area.
    /// </summary>
    public void SetColliderEnabled(bool enable) => Node.Get<TouchArea>()?.Enabled = enable;

    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected)
    {
        keyNavigaion?.constraintRoot = root;
        keyNavigaion?.startsSelected = startsSelected;
    }

    [Spare]
    public void SetKeyNavigationEnabled(bool enable) => keyNavigaion?.Enabled = enable;

    public void OnFocusNavigate(bool isFocus) => onFocusNavigate?.Invoke(isFocus);

    private void ShowSubIcon(PassiveType passive, int size)
    {
        // Relies on m_isSucc, which SetParam has taken from the level before this call.
        _subIcon!.Node.Active = m_isSucc;
        // Sits near a corner of the base: 78 / 2 - 26 / 4 = 39 - 6 = 33 from the middle in both
        // directions, and 29 - 6 = 23 for a passive skill.
        _subIcon.At(size / 2 - SubIconSize / 4, size / 2 - SubIconSize / 4, SubIconSize, SubIconSize);
        // For TRUE_CLASS_LIMIT the mark keeps the picture it had before.
        if (passive != PassiveType.TRUE_CLASS_LIMIT)
        {
            _subIcon.SpriteName = passive == PassiveType.TRUE ? AutoMark : SelectMark;
        }
    }
}
