/*
 * Shows name, level, health, marks and buffs of one character, with a button that clears the
 * target. Refresh picks the sub-target if there is one and otherwise the chosen target, and packs
 * it into a Shown, so that the drawing code needn't know which it got. It keeps the last group, id
 * and emotion number to notice changes. UpdateUI then fills the widgets, but takes the buffs, and
 * part of the friend-or-foe test, from the selected object instead of the Shown.
 */
namespace yxMobile;

/// <summary>The panel at the top that shows the chosen target, or the sub-target while one is being chosen.</summary>
public sealed class TargetInfoDisplay : FieldView
{
    private const string EMOTION_ICON_SPRITE_NAME = "EMO_ICON_0", CANCEL_TARGET_NO_PAD_SPRITE_NAME = "BUTTON_TARGET_CANCEL";
    private const int Width = 380, BarHeight = 18, MarkSize = 22, CancelSize = 32, LastEmotionIcon = 18;
    private const int BuffsEverywhere = 0, BuffsOverCharacters = 1, BuffsOnHud = 2;

    private readonly Sprite m_collectIconObj, m_bookIconObj, m_emotionIconSprite, m_cancelTargetSprite;
    private readonly Button _cancel;
    private readonly NameLabel m_targetNameLabel;
    private readonly NumberLabel m_targetLevelLabel;
    private readonly Gauge m_hpProgressBar;
    private readonly HpBarAnimationController _trail;
    private readonly BuffIconListBar m_buffIconListBar;
    private bool m_targetEnable, m_subTargetEnable;
    /// <summary>
    /// The emotion number starts at -1, which stands for no icon and agrees with the hidden sprite
    /// that the constructor leaves.
    /// </summary>
    private int m_targetGroupId, m_targetCharacterId, m_targetEmotionIconId = -1;

    private TargetInfoDisplay(Flow panel)
    {
        Flow head = panel.Row("Head", Sizes.Hair);
        m_emotionIconSprite = head.Icon("Emotion", size: MarkSize);
        m_targetNameLabel = new(head.Text("Name").Grow());
        m_collectIconObj = head.Glyph("Collect", "glyph_star", Tone.Title, MarkSize);
        m_bookIconObj = head.Glyph("Book", "glyph_book-open-variant", Tone.Link, MarkSize);
        m_targetLevelLabel = new(head.Text("Level", tone: Tone.Bad), "'Lv '0");
        // They must start hidden: ChangeEmotionIcon does nothing while the number stays -1, and
        // UpdateUI leaves the two marks alone when it can't find the monster.
        m_emotionIconSprite.Node.Active = m_collectIconObj.Node.Active = m_bookIconObj.Node.Active = false;

        Flow bar = panel.Row("Health", Sizes.Small).High(CancelSize);
        m_hpProgressBar = bar.Gauge("Hp", Tones.Gauges.EnemyHp, BarHeight);
        _trail = HpBarAnimationController.On(m_hpProgressBar, HpBarAnimationController.eHpBarAnimKind.TARGET_HP, Tones.Gauges.EnemyLost);
        _cancel = bar.IconButton("CancelTarget", CANCEL_TARGET_NO_PAD_SPRITE_NAME, size: CancelSize).InField();
        _cancel.OnClick.Add(ChangeTargetController.ClearTarget);
        // The picture inside the button is kept, because Refresh swaps it when the player changes
        // between pad and touch.
        m_cancelTargetSprite = _cancel.Node.Child("Face/Icon")!.Get<Sprite>()!;

        m_buffIconListBar = BuffIconListBar.Create(panel);
        targetEffect = TargetEffectController.On(m_hpProgressBar);
    }

    public TargetEffectController targetEffect { get; }

    /// <summary>
    /// False only in battle mode with a target or sub-target. Refresh asks after it has made sure
    /// that there is one, so there the battle mode alone decides.
    /// </summary>
    public bool isCancelTargetSpriteShow => !((m_targetEnable || m_subTargetEnable) && Game.isBattleMode());

    public static TargetInfoDisplay Create(Flow place)
    {
        Flow panel = place.Column("TargetInfo", gap: 0).On(Ground.Plate).Padded(Sizes.Wide, Sizes.Small).Wide(Width);
        return panel.Node.Add(new TargetInfoDisplay(panel));
    }

    /// <summary>
    /// Group and id must both be set; a group with id 0 doesn't count, and the panel then falls
    /// back to the chosen target.
    /// </summary>
    public static bool HasSubTarget(GameDataSet game) => game.m_subTargetGroup != 0 && game.m_subTargetId != 0;

    public void SetTargetEffect(int iconNo)
    {
        // The two flags are those of the last Refresh, so an effect that comes before the first
        // one is dropped.
        if (IsOn && (m_targetEnable || m_subTargetEnable))
        {
            targetEffect.AddTargetEffect(iconNo);
        }
    }

    /// <summary>It must not show the target before for a frame.</summary>
    protected override void TurnedOn() => Frame();

    protected override void Refresh(GameDataSet game)
    {
        (m_targetEnable, m_subTargetEnable) = (game.isTargetUserSelectTarget(), HasSubTarget(game));
        if (!m_targetEnable && !m_subTargetEnable)
        {
            return; // the main screen hides it in this frame
        }
        // The sub-target goes first, even while a chosen target exists.
        Shown target = m_subTargetEnable
            ? new(game.m_subTargetGroup, game.m_subTargetId, NameLabel.OrViewId(game.m_subTargetName, game.m_subTargetPlatformViewId),
                game.m_subTargetNowHP, game.m_subTargetMaxHP, game.m_subTargetLevel, game.m_subTargetSmallEmotionIconId)
            : new(game.m_nowTargetGroup, game.m_nowTargetId, NameLabel.OrViewId(game.m_nowTargetName, game.m_nowTargetPlatformViewId),
                game.m_nowTargetNowHP, game.m_nowTargetMaxHP, game.m_nowTargetLevel, game.m_nowTargetSmallEmotionIconId);
        // The trail must forget the old health when the character changes, or the difference
        // between two characters would look like lost health. Group and id are compared together.
        if ((m_targetGroupId, m_targetCharacterId) != (target.Group, target.Id))
        {
            (m_targetGroupId, m_targetCharacterId) = (target.Group, target.Id);
            _trail.Forget();
        }
        _trail.m_hpBarAnimKind = m_subTargetEnable ? HpBarAnimationController.eHpBarAnimKind.SUB_TARGET_HP : HpBarAnimationController.eHpBarAnimKind.TARGET_HP;

        bool isCharacter = target.Group is GameDataSet.OBJECT_GROUP_PC or GameDataSet.OBJECT_GROUP_MONSTER or GameDataSet.OBJECT_GROUP_NPC;
        // Ids count from 0 and pictures from 1: id 0 becomes 1 and shows EMO_ICON_001, id 17
        // becomes 18, the last one. Id -1 becomes 0, which is hidden like the -1 of other groups.
        ChangeEmotionIcon(isCharacter ? target.EmotionIconId + 1 : -1);
        // No cancel button while a sub-target is being chosen, as the button clears the target and
        // not the sub-target.
        _cancel.SetShown(!m_subTargetEnable && isCancelTargetSpriteShow);
        m_cancelTargetSprite.SpriteName = InputPoller.ShowsPad ? GPadBtnBadge.GetPadIconName(DisplayKeyCode.KEY_CLEAR) : CANCEL_TARGET_NO_PAD_SPRITE_NAME;
        UpdateUI(game, target);
    }

    private void ChangeEmotionIcon(int number)
    {
        // Without a change the sprite isn't touched, so its name is built only when the number
        // differs.
        if (m_targetEmotionIconId == number)
        {
            return;
        }
        m_targetEmotionIconId = number;
        m_emotionIconSprite.SetShown(number is > 0 and <= LastEmotionIcon); // the picture of 0 is empty, and would only indent the name
        if (m_emotionIconSprite.Node.Active)
        {
            m_emotionIconSprite.SpriteName = $"{EMOTION_ICON_SPRITE_NAME}{number:00}";
        }
    }

    private void UpdateUI(GameDataSet game, Shown target)
    {
        // An empty name leaves the last one standing.
        if (target.Name.Length > 0)
        {
            m_targetNameLabel.Text = target.Name;
        }
        bool isMonster = target.Group == GameDataSet.OBJECT_GROUP_MONSTER && target.Id != 0;
        // For anything but a monster this is 0, which hides both marks. For a monster that isn't
        // among the objects it is null, the pattern fails and the marks stay as they were.
        if ((isMonster ? Objects.getObject(target.Group, target.Id)?.getStateFlag_CollectState() : 0) is int collected)
        {
            m_collectIconObj.SetShown(collected is DrawObjectManagerObject.STATE_FLAG_COLLECT_NORMAL
                or DrawObjectManagerObject.STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
            m_bookIconObj.SetShown(collected is DrawObjectManagerObject.STATE_FLAG_BOOK_FLAG
                or DrawObjectManagerObject.STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
        }
        // Only monsters with an id show a level; for others the text is set on a hidden label.
        m_targetLevelLabel.Label.SetShown(isMonster);
        m_targetLevelLabel.Show(target.Level);

        DrawObjectManagerObject? selected = Objects.getSelect();
        // A monster is a foe anywhere. A player is one only in a PvP zone, and only if the
        // selected object is a player who can be attacked.
        bool isFoe = target.Group == GameDataSet.OBJECT_GROUP_MONSTER
            || target.Group == GameDataSet.OBJECT_GROUP_PC && game.isPvpZone()
            && selected is { m_characterGroupId: GameDataSet.OBJECT_GROUP_PC } && selected.isEnableAttackTo();
        // With a maximum below 1 the bar is shown full, which also keeps a zero out of the
        // division.
        m_hpProgressBar.Set(target.MaxHp < 1 ? 1 : FieldControls.Share(target.Hp, target.MaxHp));
        m_hpProgressBar.Fill.Colour = target.Group == GameDataSet.OBJECT_GROUP_NPC ? Tones.Info : isFoe ? Tones.Gauges.EnemyHp : Tones.Gauges.Hp;

        // With nothing selected, or buffs shown only over the characters, the list is emptied. A
        // setting other than the three known ones leaves it as it is.
        if (selected is null || game.getDispBuffIcon() == BuffsOverCharacters)
        {
            m_buffIconListBar.ClearBuffIcons();
        }
        else if (game.getDispBuffIcon() is BuffsEverywhere or BuffsOnHud)
        {
            m_buffIconListBar.SetBuffList(selected.m_buffList, keyId: 0); // two characters can share a server time, so the icons are compared
        }
    }

    private readonly record struct Shown(int Group, int Id, string Name, int Hp, int MaxHp, int Level, int EmotionIconId);
}
