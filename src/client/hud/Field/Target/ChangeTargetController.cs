/*
 * Chooses the kind of target to look for and steps between targets of that kind. The target button
 * and the up and down keys cycle m_targetMode; the shift buttons and the left and right keys
 * assign changeTarget. That setter moves the sub-target while a skill is choosing one, and
 * otherwise calls ChangeTargetDir, which picks the method for the present mode. Those methods end
 * in Step, which either moves the target or shows a notice. The bool they return decides which
 * sound is played.
 */
namespace yxMobile;

/// <summary>The button that says what kind of target is looked for, and the two that step to the target at the left or right.</summary>
public sealed class ChangeTargetController : FieldView
{
    /// <summary>
    /// The direction values used throughout: the shift buttons pass them on, and PressedDirection
    /// returns the same -1 and 1.
    /// </summary>
    public const int CHANGE_TARGET_LEFT = -1, CHANGE_TARGET_RIGHT = 1;

    private const string TARGET_MONSTER_SPRITE_NAME = "ICN_OP_TARGET_MONSTER", TARGET_NPC_SPRITE_NAME = "ICN_OP_TARGET_NPC";
    private const string TARGET_PLAYER_SPRITE_NAME = "ICN_OP_TARGET_PLAYER", TARGET_PARTY_MEMBER_SPRITE_NAME = "ICN_OP_TARGET_PARTY";
    private const int Living = 1, NoticeMilliseconds = 1000;

    private readonly Sprite m_targetButtonSprite;

    private ChangeTargetController(Button target, Button left, Button right)
    {
        (TargetButton, ShiftLeftButton, ShiftRightButton) = (target, left, right);
        // The path depends on how IconButton nests its icon; if either lookup finds nothing, using
        // the sprite throws.
        m_targetButtonSprite = target.Node.Child("Face/Icon")!.Get<Sprite>()!;
        // The buttons are made silent because the handlers choose a sound by the outcome.
        target.Silent().OnClick.Add(() => OnClickChangeTargetMode(CHANGE_TARGET_RIGHT));
        left.Silent().OnClick.Add(() => changeTarget = CHANGE_TARGET_LEFT);
        right.Silent().OnClick.Add(() => changeTarget = CHANGE_TARGET_RIGHT);
        // The shift buttons start hidden, until displayButton is set to true.
        displayButton = false;
    }

    public enum TargetMode
    {
        /// <summary>
        /// TARGET_NUM is the number of kinds, not a kind. A new one goes before it and needs a case
        /// in both SetTargetMode and ChangeTargetDir.
        /// </summary>
        TARGET_MONSTER, TARGET_NPC, TARGET_PLAYER, TARGET_PARTY_MEMBER, TARGET_NUM
    }

    /// <summary>
    /// Starts at the first value, TARGET_MONSTER, which agrees with the sprite that Create gives
    /// the button.
    /// </summary>
    public TargetMode m_targetMode { get; private set; }

    public Button TargetButton { get; }

    public Button ShiftLeftButton { get; }

    public Button ShiftRightButton { get; }

    /// <summary>Shows or hides the two shift buttons.</summary>
    public bool displayButton
    {
        set => ShiftLeftButton.Node.Active = ShiftRightButton.Node.Active = value;
    }

    /// <summary>Steps the target, or the sub-target of a skill, in a direction.</summary>
    public int changeTarget
    {
        set
        {
            // The pattern is also false while Game is null. In skill mode the window takes the
            // step and no sound is played here.
            if (Game is { m_subTargetMode: GameDataSet.SUBTGT_MODE_SKILL })
            {
                Game.m_SubTargetWindow.select(value);
            }
            else
            {
                // The step itself happens inside this argument; its result then selects the normal
                // or the refusing sound.
                ControlSounds.Play(ChangeTargetDir(value) ? CSEManager.JoyConSE.Cursor : CSEManager.JoyConSE.CursorNG);
            }
        }
    }

    /// <summary>
    /// Only the target button is created here; the caller supplies the shift buttons, which may
    /// stand elsewhere on the screen.
    /// </summary>
    public static ChangeTargetController Create(Flow place, Button shiftLeft, Button shiftRight)
    {
        Flow holder = place.Row("ChangeTarget");
        Button target = holder.IconButton("TargetButton", TARGET_MONSTER_SPRITE_NAME, ButtonKind.Paper).InField();
        return holder.Node.Add(new ChangeTargetController(target, shiftLeft, shiftRight));
    }

    public static void ClearTarget()
    {
        Game.setTargetClearMode(false);
        // Selecting 0, 0 drops the current target, and it is marked as the user's own choice.
        Objects.setSelect(0, 0, userSelect: true);
        if (Game.isBattleMode())
        {
            Game.stopAutoAttack();
            Game.stopAssultMode(stopBattle: false);
        }
        // Only target lock is reset, as it has nothing to hold on to now; other move modes stay as
        // they are.
        if (Game.getMoveMode() == GameDataSet.MOVEMODE_TARGETLOCK)
        {
            Game.setMoveMode(GameDataSet.MOVEMODE_NORMAL);
        }
    }

    /// <summary>
    /// The check runs before Step is entered, while the selecting method is passed along and runs
    /// only if the check found somebody.
    /// </summary>
    public static bool ChangeTargetMonster(int dir) => Step(Targets.selectMonsterCheck(), Targets.selectMonsterByView, dir, Texts.MES_INDEX_SP_31402);

    public static bool ChangeTargetNpc(int dir) => Step(Targets.selectNpcCheck(), Targets.selectNpcByView, dir, Texts.MES_INDEX_SP_31407);

    public static bool ChangeTargetPlayerByView(int dir) => Step(HasPlayer(), Targets.selectPlayerByView, dir, Texts.MES_INDEX_SP_31404);

    public static bool ChangeTargetPartyMember(int dir) => Step(Targets.selectPartyMemberCheck(), Targets.selectPartyMemberByView, dir, Texts.MES_INDEX_SP_31405);

    /// <summary>To the next player by distance.</summary>
    [Spare]
    public static void ChangeTargetPlayer() => TickWhen(Step(HasPlayer(), Targets.selectPlayer, CHANGE_TARGET_RIGHT, Texts.MES_INDEX_SP_31404));

    /// <summary>By distance; in battle among monsters only.</summary>
    [Spare]
    public static void ChangeTargetMonsterAndNpc(int dir) => TickWhen(Game.isBattleMode()
        ? Step(Targets.selectMonsterCheck(), Targets.selectMonster, CHANGE_TARGET_RIGHT, Texts.MES_INDEX_SP_31402)
        : Step(Targets.selectMonsterAndNpcCheck(), Targets.selectMonsterAndNpc, dir, Texts.MES_INDEX_SP_31403));

    /// <returns>False when there is nobody of the present kind.</returns>
    public bool ChangeTargetDir(int dir) => m_targetMode switch
    {
        TargetMode.TARGET_MONSTER => ChangeTargetMonster(dir),
        TargetMode.TARGET_NPC => ChangeTargetNpc(dir),
        TargetMode.TARGET_PLAYER => ChangeTargetPlayerByView(dir),
        TargetMode.TARGET_PARTY_MEMBER => ChangeTargetPartyMember(dir),
        _ => false,
    };

    public void ReceiveMultiKeyInput(MultiKeyInput keys)
    {
        // The pattern lets any value but 0 through and names it. The two pairs of keys are tested
        // separately, so one call can both step the target and change the mode.
        if (PressedDirection(keys, DisplayKeyCode.KEY_LEFT, DisplayKeyCode.KEY_RIGHT) is not 0 and int side)
        {
            changeTarget = side;
        }
        if (PressedDirection(keys, DisplayKeyCode.KEY_UP, DisplayKeyCode.KEY_DOWN) is not 0 and int turn)
        {
            OnClickChangeTargetMode(turn);
        }
    }

    public void OnClickChangeTargetMode(int dir) => TickWhen(ChangeTargetModeDir(dir));

    /// <param name="dir">Below 0 goes backward.</param>
    public bool ChangeTargetModeDir(int dir)
    {
        const int Count = (int)TargetMode.TARGET_NUM;
        // Going back adds 3 instead of subtracting 1, which keeps the remainder from being
        // negative: from 0 it gives 3 % 4 = 3, the party members. Forward from 3 gives 4 % 4 = 0,
        // the monsters.
        return SetTargetMode((TargetMode)(((int)m_targetMode + (dir < 0 ? Count - 1 : 1)) % Count));
    }

    /// <returns>True when it is another mode than before.</returns>
    public bool SetTargetMode(TargetMode mode)
    {
        // Compared before the assignment below overwrites m_targetMode. A value without a case of
        // its own falls back to monsters.
        bool changed = mode != m_targetMode;
        (m_targetMode, m_targetButtonSprite.SpriteName) = mode switch
        {
            TargetMode.TARGET_NPC => (mode, TARGET_NPC_SPRITE_NAME),
            TargetMode.TARGET_PLAYER => (mode, TARGET_PLAYER_SPRITE_NAME),
            TargetMode.TARGET_PARTY_MEMBER => (mode, TARGET_PARTY_MEMBER_SPRITE_NAME),
            _ => (TargetMode.TARGET_MONSTER, TARGET_MONSTER_SPRITE_NAME),
        };
        return changed;
    }

    protected override void Refresh(GameDataSet game)
    {
        TargetButton.SetShown(MainScreen.Instance?.autoRunControl.dispFlag == true); // it comes and goes with the buttons beside it
        // A menu limit only disables the button; whether it is shown depends on the line above.
        TargetButton.IsEnabled = !game.isMenuLimit(GameMenu.MID_TARGETBUTTON);
    }

    /// <summary>
    /// When both keys are pressed, the backward one wins.
    /// </summary>
    private static int PressedDirection(MultiKeyInput keys, DisplayKeyCode back, DisplayKeyCode on) =>
        keys.oneCheckKey(back) ? -1 : keys.oneCheckKey(on) ? 1 : 0;

    /// <summary>
    /// With a sub-target group set, the window says which state of life to look for; otherwise, or
    /// while Game is null, it is Living.
    /// </summary>
    private static bool HasPlayer() => Targets.selectPlayerCheck(Game is { m_subTargetGroup: not 0 } ? Game.m_SubTargetWindow.getCheckAlive() : Living);

    private static void TickWhen(bool changed)
    {
        if (changed)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cursor);
        }
    }

    /// <summary>
    /// The result says whether there was a candidate, not whether the target moved, so a sole
    /// candidate that is already selected still counts as success. With nobody there, the text is
    /// shown in yellow for 1000 milliseconds.
    /// </summary>
    private static bool Step(bool hasCandidate, Action<int> step, int dir, string nobodyText)
    {
        if (hasCandidate)
        {
            step(dir);
        }
        else
        {
            Attacks.setDispText(nobodyText, 255, 255, 0, NoticeMilliseconds, false);
        }
        return hasCandidate;
    }
}
