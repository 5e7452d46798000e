/*
 * Turns four kinds of server message into pop-ups over characters' heads, with a sound when the
 * player's own character gains a level or skill level. Registration ties the ids to recvMessage,
 * which drops short payloads and passes the rest to startEmotionOne, directly or through the two
 * level-up methods; priorities there decide what shows.
 */
using Wire;

namespace gameMainParts;

/// <summary>What the server tells of feelings and new levels.</summary>
public sealed partial class CDrawPopEmotion : IRecvMessageObserver
{
    /// <summary>The answer to an emotion request. The list of all ids has another number under this name, which nobody sends.</summary>
    public const int SV_EMOTION_NOTIFY = ProtocolIds.CL_PLEMOTION_REQUEST + 1;

    private const int IdSize = 4, EmotionSize = 12;

    public static void playLevelupSound() => Sounds.PlaySE(PlaySE_ID.LevelUp);

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[ProtocolIds.SV_LEVELUP_PL_NOTIFY, ProtocolIds.SV_SKILL_LEVELUP_PL_NOTIFY, SV_EMOTION_NOTIFY,
            ProtocolIds.SV_STATUSUP_PL_NOTIFY])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CDrawPopEmotion));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // An emotion needs three 4-byte numbers; the others need only the character id, so a
        // level-up passes with 4 bytes, its level then being 0.
        if (binAdp.leftSize() < (protocolType == SV_EMOTION_NOTIFY ? EmotionSize : IdSize))
        {
            return;
        }
        switch (protocolType)
        {
            case SV_EMOTION_NOTIFY:
                // Arguments are evaluated in written order, so this is also the order of the
                // fields in the message.
                startEmotionOne(characterGroupId: binAdp.readInt32(), characterId: binAdp.readInt32(), emoteType: binAdp.readInt32());
                break;
            case ProtocolIds.SV_LEVELUP_PL_NOTIFY:
                LevelUp(characterId: binAdp.readInt32(), level: binAdp.leftSize() >= IdSize ? binAdp.readInt32() : 0);
                break;
            case ProtocolIds.SV_SKILL_LEVELUP_PL_NOTIFY when !Game.isTutorialZone():
                SkillLevelUp(characterId: binAdp.readInt32());
                break;
            // The guard itself consumes the id, and runs only once the message type has matched.
            case ProtocolIds.SV_STATUSUP_PL_NOTIFY when binAdp.readInt32() == Game.m_myCharacterId:
                startEmotionOne(GameDataSet.OBJECT_GROUP_PC, Game.m_myCharacterId, EMOTION_STATUSUP);
                CMainUI.startStatusUpEffect();
                break;
        }
    }

    private void LevelUp(int characterId, int level)
    {
        startEmotionOne(GameDataSet.OBJECT_GROUP_PC, characterId, EMOTION_LEVELUP);
        if (characterId == Game.m_myCharacterId)
        {
            playLevelupSound();
            Game.setReloadAdventureNote();
            Game.updateMyMaxCharacterLevel(level);
        }
    }

    private void SkillLevelUp(int characterId)
    {
        if (characterId == Game.m_myCharacterId)
        {
            playLevelupSound();
        }
        // Has priority 1 like a new level, so the later of the two replaces the earlier; a
        // feeling, at 5, replaces neither.
        startEmotionOne(GameDataSet.OBJECT_GROUP_PC, characterId, EMOTION_SKILLLEVELUP);
    }
}
