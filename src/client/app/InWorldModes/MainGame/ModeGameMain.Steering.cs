/*
 * Turns keys and touches into the steering state that GameDataSet holds: a byte array with 1 for
 * on and 0 for off, and an array of touch points. Steer picks one of three ways: a reduced set
 * while the character is held in place, the full set while steering is allowed or a tutorial step
 * asks for it, and nothing otherwise. ReadKeys and CopyTouches write the state, ClearSteering
 * wipes it.
 */
namespace mainMode;

/// <summary>Takes the keys and fingers that steer the character.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>
    /// The position in this list is the slot in the steering array, so the order must not change.
    /// </summary>
    private static readonly DisplayKeyCode[] s_directions = [DisplayKeyCode.KEY_UP, DisplayKeyCode.KEY_DOWN, DisplayKeyCode.KEY_LEFT, DisplayKeyCode.KEY_RIGHT];

    /// <summary>Act once for each press.</summary>
    private static readonly DisplayKeyCode[] s_presses =
    [
        DisplayKeyCode.KEY_SELECT, DisplayKeyCode.KEY_T, DisplayKeyCode.KEY_ESCAPE,
        DisplayKeyCode.KEY_A1, DisplayKeyCode.KEY_A2, DisplayKeyCode.KEY_A3, DisplayKeyCode.KEY_A4, DisplayKeyCode.KEY_A5,
        DisplayKeyCode.KEY_A6, DisplayKeyCode.KEY_A7, DisplayKeyCode.KEY_A8,
    ];

    /// <summary>Act as long as they are held.</summary>
    private static readonly DisplayKeyCode[] s_holds =
        [DisplayKeyCode.KEY_A, DisplayKeyCode.KEY_D, DisplayKeyCode.KEY_W, DisplayKeyCode.KEY_S, DisplayKeyCode.KEY_E, DisplayKeyCode.KEY_Q];

    /// <summary>By the number of fingers: a frame needs no new one.</summary>
    private readonly PointInfo[][] m_touches = [[], new PointInfo[1], new PointInfo[2]];

    /// <summary>The keys steered in the last frame.</summary>
    private bool _wasSteering;

    private void Steer(GameDataSet game)
    {
        // Read before the calls below, so the Escape check uses the flag as it stood on entry; the
        // later branch reads the field again.
        bool hasKeys = GameDataSet.m_enableInputMyCharacterControl;
        if (!game.m_myStatus.isMovable() || Stage.isWorldMapOpened())
        {
            Attacks.stopAutoRun();
            game.resetInputMyCharacterControlForNotMovable();
        }
        else
        {
            GameDataSet.setMovable();
        }
        // The three walking and turning hints need the player to steer, so they override both the
        // hold and the disabled flag.
        bool guided = game.m_gameMenu.m_flagTutorialEnable && game.m_gameMenu.m_tutorialType is HintWalk or HintTurn or HintTurnBack;
        if (GameDataSet.m_isNotMovableReset && !guided)
        {
            CopyTouches(); // the camera still turns, and Escape still drops a target or ends a fight
            GameDataSet.m_inputMyCharacterControl[SteeringKeys.TargetClear] = Bit(hasKeys && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_ESCAPE));
            GameDataSet.m_inputMyCharacterControl[SteeringKeys.LeftTurn] = Bit(m_multiKeyInput.checkKey(DisplayKeyCode.KEY_Q));
            GameDataSet.m_inputMyCharacterControl[SteeringKeys.RightTurn] = Bit(m_multiKeyInput.checkKey(DisplayKeyCode.KEY_E));
        }
        else if (guided || GameDataSet.m_enableInputMyCharacterControl)
        {
            if (!guided && !_wasSteering)
            {
                m_multiKeyInput.cleanup(); // what was pressed for a window does not steer
                InputPoller.Reset();
            }
            ReadKeys(GameDataSet.m_inputMyCharacterControl);
            CopyTouches();
            Targets.autoSelectTarget();
        }
        else
        {
            ClearSteering();
        }
    }

    private void ReadKeys(byte[] keys)
    {
        // Each direction fills four slots, four apart: held, long press, first moment of a long
        // press, double click. KEY_LEFT has index 2 and so writes 2, 6, 10 and 14.
        for (int i = 0; i < s_directions.Length; i++)
        {
            DisplayKeyCode key = s_directions[i];
            keys[i] = Bit(m_multiKeyInput.checkKey(key));
            keys[4 + i] = Bit(m_multiKeyInput.checkLongPressKey(key));
            keys[8 + i] = Bit(m_multiKeyInput.oneCheckLongPressKey(key));
            keys[12 + i] = Bit(m_multiKeyInput.checkDubbleClick(key));
        }
        // Offsets follow the list: KEY_SELECT is 0, KEY_ESCAPE 2, KEY_A1 3 and KEY_A8 10. A new
        // key in the middle would shift those after it.
        for (int i = 0; i < s_presses.Length; i++)
        {
            keys[SteeringKeys.FirstPress + i] = Bit(m_multiKeyInput.oneCheckKey(s_presses[i]));
        }
        for (int i = 0; i < s_holds.Length; i++)
        {
            keys[SteeringKeys.FirstHold + i] = Bit(m_multiKeyInput.checkKey(s_holds[i]));
        }
        // KEY_W also has a slot among the held keys; this one reports its double click.
        keys[SteeringKeys.ForwardTwice] = Bit(m_multiKeyInput.edgeDoubleClick(DisplayKeyCode.KEY_W));
    }

    private void CopyTouches()
    {
        PointInfo[] points = InputPoller.Points;
        // With 3 fingers down, the last entry of m_touches limits the count to 2, and further
        // points are dropped.
        int count = Math.Min(Math.Min(InputPoller.CountPoint, points.Length), m_touches.Length - 1);
        Array.Copy(points, m_touches[count], count);
        // The array is used again in the next frame with as many fingers, so its contents hold for
        // this frame only.
        GameDataSet.setTouches(m_touches[count]);
    }

    private static void ClearSteering()
    {
        // Without this a key held when steering ended would go on steering.
        Array.Clear(GameDataSet.m_inputMyCharacterControl);
        GameDataSet.setTouches([]);
    }

    private static byte Bit(bool on) => on ? (byte)1 : (byte)0;
}
