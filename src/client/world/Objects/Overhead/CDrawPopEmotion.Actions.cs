namespace gameMainParts;

/// <summary>The player's own feelings and gestures, as the menu and the shortcuts ask for them.</summary>
public sealed partial class CDrawPopEmotion : IActionCommandObserver
{
    // Ids within the group of emotions
    private const int FirstFeeling = 1, LastFeeling = 9, FirstLaterFeeling = 16, LastLaterFeeling = 23;
    private const int Sit = 24, Bow = 25, ByeBye = 32, FirstGesture = 33, LastGesture = 42;

    // What the game state calls them when they are meant for another player
    private const int BowMessage = 1, ByeByeMessage = 2, FirstGestureMessage = 3;
    private const int FirstGestureMotion = 63;

    /// <summary>Asks for a pop-up. It shows when the server tells everybody of it.</summary>
    public static void StartAndServerNotify(int CharId, int emotionType) => Requests.clientEmotionRequest(emotionType, CharId);

    /// <returns>False when the command is dealt with and must not go to the server.</returns>
    public bool clientActionCommandNotify(int actionGroupId, int actionId, int actionParam, string actionName)
    {
        switch (actionGroupId == ActionGroup.Emotions ? actionId : 0)
        {
            case >= FirstFeeling and <= LastFeeling:
                StartAndServerNotify(Game.m_myCharacterId, EMOTION_ODOROKI + actionId - FirstFeeling);
                return false;
            case >= FirstLaterFeeling and <= LastLaterFeeling:
                StartAndServerNotify(Game.m_myCharacterId, EMOTION_SORRY + actionId - FirstLaterFeeling);
                return false;
            case Sit:
                Pose(Sit);
                return false;
            case Bow or ByeBye:
                if (!AddressSelected(actionId == Bow ? BowMessage : ByeByeMessage))
                {
                    Pose(actionId);
                }
                return false;
            case >= FirstGesture and <= LastGesture:
                Gesture(actionId - FirstGesture);
                return false;
            default:
                return true;
        }
    }

    /// <param name="action">Any other than the three poses lets the character stand.</param>
    private static void Pose(int action)
    {
        Game.setSitting(action == Sit);
        Game.setBow(action == Bow);
        Game.setByeBye(action == ByeBye);
    }

    private static void Gesture(int index)
    {
        if (Game.isMyDead() || Game.isBattleMode() || Game.m_nowCasting || Game.isMyFeignDeath() || AddressSelected(FirstGestureMessage + index))
        {
            return;
        }
        Pose(FirstGesture + index);
        Game.changeMyAction(FirstGestureMotion + index, repeat: false, speed: 1, force: true);
        Requests.clientCharacterMotionNotify(FirstGestureMotion + index);
    }

    /// <returns>False when no other player is selected.</returns>
    private static bool AddressSelected(int emoteMessage)
    {
        if (Objects.getSelect() is not { } other || !other.isPC())
        {
            return false;
        }
        Game.startEmoteAndMessage(emoteMessage, GameDataSet.OBJECT_GROUP_PC, other.m_characterId, other.m_name, lookAt: false);
        return true;
    }
}
