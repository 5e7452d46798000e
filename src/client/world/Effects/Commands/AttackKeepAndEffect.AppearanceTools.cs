/*
 * Carries out developers' commands, each given by a group, an action id and a number.
 * NotifyAppearanceTool returns null for a group that is not its own, which tells the caller that
 * nothing was done. Some of its groups need a number first: Ask opens a prompt, and Answer brings
 * the number to ChangeAppearance. The other handlers serve one command each and return Consumed or
 * Passes. What they change lives in Game, Objects and the controllers, not here.
 */
namespace gameMainParts;

/// <summary>The developers' commands that change how characters look, move and are touched.</summary>
public sealed partial class AttackKeepAndEffect
{
    private static bool? NotifyAppearanceTool(int group, int actionId, int actionParam)
    {
        switch (group)
        {
            case 0x20110420:
                // Works as a toggle: SILHOUETTE becomes SOUL, and any other type becomes
                // SILHOUETTE.
                Objects.setSilhouetteType(Objects.getSilhouetteType() == DrawObjectManager.SILHOUETTE_TYPE.SILHOUETTE
                    ? DrawObjectManager.SILHOUETTE_TYPE.SOUL : DrawObjectManager.SILHOUETTE_TYPE.SILHOUETTE);
                return Consumed;
            case 0x20110421:
                Objects.setSilhouetteShowTime(actionParam);
                return Consumed;
            case 0x20110430:
                // A number outside the filter's values changes nothing, yet the command still
                // counts as consumed.
                if (actionParam is >= (int)TextureFilter.Point and <= (int)TextureFilter.Trilinear)
                {
                    Game.changeTextureFilter((TextureFilter)actionParam);
                }
                return Consumed;
            case 0x20110600 or 0x20110700 or 0x20110701 or 0x20110800 or 0x20110900 or 0x20110B00:
                if (actionId == Ask)
                {
                    // The prompt gets the same group together with Answer, the pair that the
                    // branch below expects along with the number.
                    Prompt.start(group, Answer, "");
                }
                else if (actionId == Answer)
                {
                    ChangeAppearance(group, actionParam);
                }
                return Consumed;
            default:
                return null;
        }
    }

    private static void ChangeAppearance(int group, int value)
    {
        const int usualTouchOffset = 20;
        switch (group)
        {
            case 0x20110600:
                PlayMyMotion(Game, value);
                break;
            // The last digit is split off: 123 calls for model 12 with 3 as second argument. Zero
            // fails this guard and reaches the next case, which makes the character without a
            // given model.
            case 0x20110800 when value != 0:
                Game.createMyCharacterByModelId(value / 10, value % 10);
                break;
            case 0x20110800:
                Game.createMyCharacter();
                break;
            case 0x20110900:
                // Zero stands for the usual 20. Both receivers get the same offset, so that moving
                // and targeting agree on where a touch lands.
                int offset = value == 0 ? usualTouchOffset : value;
                MyCharacterController.setTouchPosOffset(offset);
                TargetSelect.setTouchPosOffset(offset);
                break;
            case 0x20110B00:
                // Given in percent: 150 becomes 1.5, and 0 brings back the normal size.
                GameDataSet.ms_characterScale = value == 0 ? 1 : value / 100f;
                break;
        }
    }

    private static void PlayMyMotion(GameDataSet game, int motion)
    {
        const float shrunk = 0.5f;
        // Bones scaled below half their height count as shrunk: they are put into the idle motion
        // and back to full size before the wanted motion starts. At exactly 0.5 nothing is reset,
        // nor when there is no character.
        if (game.m_myCharacter?.getBoneEngineObject() is { } bones && bones.LocalScale.Y < shrunk)
        {
            game.changeMyAction(ORVPlayerCharacter.MOTION_IDLE, repeat: true, speed: 1, force: true);
            bones.LocalScale = Vector3.One;
        }
        game.setMyMotionNum(motion, GameDataSet.MotionFromType.FROM_NORMAL);
        game.changeMyAction(motion, repeat: false, speed: 1, force: true);
    }

    /// <summary>Switches between many and few drawn characters.</summary>
    private bool notifyCreateCharaMax()
    {
        // The switch is turned over first, so the message below already tells the new state: 100
        // when on, 32 when off.
        Game.Switch(DeveloperSwitches.ManyCharacters, !Game.IsSwitchedOn(DeveloperSwitches.ManyCharacters));
        TellInYellow($"[GM]CreateCharaMax={(Game.IsSwitchedOn(DeveloperSwitches.ManyCharacters) ? 100 : 32)}");
        changeCreateCharaMax();
        return Consumed;
    }

    private static bool notifyViewModeChange(int actionId, int actionParam)
    {
        const int change = 1, behind = 0, firstPerson = 1;
        if (actionId == change && actionParam == firstPerson)
        {
            // Entering does not look at the present view, whereas leaving happens only from first
            // person. Whatever the id or number, the command is consumed.
            Controls.EnterFirstPersonView();
        }
        else if (actionId == change && actionParam == behind && Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            Controls.LeaveFirstPersonView();
        }
        return Consumed;
    }

    private static bool notifyEmoteMessageTest(int actionId, int actionParam)
    {
        const int start = 1;
        // Another action id is passed on here, unlike in notifyViewModeChange, which consumes it.
        if (actionId != start)
        {
            return Passes;
        }
        Game.startEmoteAndMessage(actionParam, GameDataSet.OBJECT_GROUP_PC, Game.m_myCharacterId, Game.m_myStatus.GetName(), lookAt: true);
        return Consumed;
    }

    private static bool notifySETest(int actionGroupId, int actionId, int actionParam)
    {
        if (actionId == Ask)
        {
            Prompt.start(actionGroupId, Answer, "Skill SeId");
            return Consumed;
        }
        if (actionId != Answer)
        {
            return Passes;
        }
        // The body is looked up when the delayed call runs, not when it is queued, so a character
        // made anew in between is the one that sounds. Without a character, null is handed on.
        Later(() => Sounds.Play3DSEForSkill(actionParam, Game.m_myCharacter?.getEngineObject()));
        return Consumed;
    }
}
