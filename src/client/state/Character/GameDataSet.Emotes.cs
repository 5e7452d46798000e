/*
 * Plays emotes and writes their chat lines. StartEmote looks an id up in the emote table and
 * either sends a stamp or plays a motion, then adds the id to the history. startEmoteAndMessage
 * takes the fixed EMOTE_MSG_ID constants instead and works without the table. Lines for the
 * player's own emotes and for those of others go through the same recv methods, which fill in the
 * name of the one who made the emote, and then through AddEmoteLine, which fills in the target's.
 */
namespace yxMobile;

/// <summary>Emotes of the player's character, and the lines that emotes leave in the chat.</summary>
public sealed partial class GameDataSet
{
    public const int EMOTE_MSG_ID_BOW = 1, EMOTE_MSG_ID_BYEBYE = 2, EMOTE_MSG_ID_OPEN = 3, EMOTE_MSG_ID_FURY = 4;
    public const int EMOTE_MSG_ID_KNIGHT = 5, EMOTE_MSG_ID_PUZZLE = 6, EMOTE_MSG_ID_SALUTE = 7, EMOTE_MSG_ID_BOAST = 8;
    public const int EMOTE_MSG_ID_NOOB = 9, EMOTE_MSG_ID_CLAP = 10, EMOTE_MSG_ID_CHEER = 11, EMOTE_MSG_ID_SPIN = 12;
    public const int EMOTE_MSG_ID_CANCEL_PRESENT = 101, EMOTE_MSG_ID_SELECTING = 102;

    /// <summary>The motions of the emotes from OPEN to SPIN lie this far above their ids.</summary>
    private const int EmoteMotionOffset = 60;

    /// <summary>The lines of the emotes up to SPIN follow it.</summary>
    private const int MES_INDEX_SP_EMOTE_OPEN = 1499;

    public CharacterEmoteDataSet m_characterEmoteDataSet { get; private set; } = new();

    /// <summary>Gestures for pictures.</summary>
    public readonly List<EmoteData> m_screenshotEmoteData = [];

    /// <summary>
    /// Null for an id that the table does not hold; StartEmote relies on that.
    /// </summary>
    public EmoteData? GetEmoteData(int id) => m_characterEmoteDataSet.GetCharacterEmoteDataList().GetValueOrDefault(id);

    public void StartFavoriteEmote(int index)
    {
        List<int> favorites = m_characterEmoteDataSet.GetFavoriteList();
        // An empty slot is no error: an index past the end of the favourites does nothing.
        if (index >= 0 && index < favorites.Count)
        {
            StartEmote(favorites[index]);
        }
    }

    public void StartEmote(int emoteId)
    {
        switch (GetEmoteData(emoteId))
        {
            case { Type: EmoteData.EmoteType.kStamp } stamp:
                // A stamp goes out even when the character is dead; only motions are held back
                // then.
                Requests.clientEmotionRequest(stamp.Param, m_myCharacterId);
                break;
            case { Type: EmoteData.EmoteType.kMotion } motion:
                if (!isMyDead())
                {
                    StartMotionEmote(motion);
                }
                break;
            default:
                // An unknown id or another type leaves here, so that it never reaches the history.
                return;
        }
        m_characterEmoteDataSet.AddEmoteHistory(emoteId);
        MainScreen.Instance?.CenterMessage?.EmoteHistoryUpdate();
    }

    public void startMyEmote(int motionNo, int vEffectId, int vEffectScale, int soundEffectId)
    {
        // The effect and the sound are placed at the character, so without one nothing may start.
        if (m_myCharacter is null)
        {
            return;
        }
        setMyMotionNum(motionNo, MotionFromType.FROM_EMOTE);
        changeMyAction(motionNo, repeat: false, speed: 1, force: true);
        // Ids of 0 or less mean that the emote has no effect, and likewise no sound below.
        if (vEffectId > 0)
        {
            Attacks.startEffect3D(vEffectId, vEffectScale, soundEffectId: default, OBJECT_GROUP_PC, m_myCharacterId, int.MaxValue);
        }
        if (soundEffectId > 0)
        {
            Sounds.Play3DSEForSkill(soundEffectId, m_myCharacter.getEngineObject());
        }
    }

    /// <param name="emoteMsgId">One of the EMOTE_MSG_ID constants.</param>
    /// <param name="lookAt">Character and camera turn to the target.</param>
    public void startEmoteAndMessage(int emoteMsgId, int targetGroupId, int targetId, string targetName, bool lookAt)
    {
        // Ids outside 1 to 12, such as CANCEL_PRESENT (101), have no motion and only send their
        // message below.
        if (emoteMsgId is >= EMOTE_MSG_ID_BOW and <= EMOTE_MSG_ID_SPIN)
        {
            // Stays null when lookAt is false; both calls below still run and are given that null.
            DrawObjectManagerObject? target = lookAt ? FindObject(targetGroupId, targetId) : null;
            lookAtTarget(target, force: true);
            lookAtTargetByCamera(target, complement: false);
            // Bow and bye have motions of their own. The others are computed: OPEN (3) gives 63
            // and SPIN (12) gives 72, so new ids must keep to that order.
            int motion = emoteMsgId switch
            {
                EMOTE_MSG_ID_BOW => ORVPlayerCharacter.MOTION_BOW,
                EMOTE_MSG_ID_BYEBYE => ORVPlayerCharacter.MOTION_BYE,
                _ => emoteMsgId + EmoteMotionOffset,
            };
            TakePosture(motion);
            // Bow and bye are left to TakePosture; the others are also played here and reported to
            // the server.
            if (emoteMsgId >= EMOTE_MSG_ID_OPEN)
            {
                changeMyAction(motion, repeat: false, speed: 1, force: true);
                Requests.clientCharacterMotionNotify(motion);
            }
        }
        // Only a player can be told of it. The own line is written at once, through the method for
        // received emotes, without waiting for an answer.
        if (targetGroupId == OBJECT_GROUP_PC)
        {
            Requests.clientEmoteMessageRequest(OBJECT_GROUP_PC, targetId, emoteMsgId);
            recvEmoteMessageNotify(emoteMsgId, m_myStatus.GetName(), targetName, inner: true);
        }
    }

    /// <summary>An emote whose line is one of the game's texts.</summary>
    /// <param name="inner">The player made it.</param>
    public void recvEmoteMessageNotify(int emoteMsgId, string fromName, string tgtName, bool inner)
    {
        // The texts from OPEN to SPIN lie in one row: KNIGHT (5) gives 1499 + 5 - 3 = 1501. An
        // unknown id gives null and leaves no line.
        string? line = emoteMsgId switch
        {
            EMOTE_MSG_ID_BOW => Texts.MES_INDEX_SP_02103,
            EMOTE_MSG_ID_BYEBYE => Texts.MES_INDEX_SP_02104,
            >= EMOTE_MSG_ID_OPEN and <= EMOTE_MSG_ID_SPIN => Util.getGameMessage(MES_INDEX_SP_EMOTE_OPEN + emoteMsgId - EMOTE_MSG_ID_OPEN),
            EMOTE_MSG_ID_CANCEL_PRESENT => inner ? Texts.MES_INDEX_SP_02102 : Texts.MES_INDEX_SP_02101,
            EMOTE_MSG_ID_SELECTING => inner ? Texts.MES_INDEX_SP_02106 : Texts.MES_INDEX_SP_02105,
            _ => null,
        };
        if (line is not null)
        {
            // Only the maker's name is filled in here; AddEmoteLine replaces the target's mark.
            AddEmoteLine(line.Replace("<PC_NAME>", ChatText.Name(fromName)), tgtName);
        }
    }

    /// <summary>An emote that brings its own line.</summary>
    public void recvEmoteTargetMessageNotify(string message, string fromName, string tgtName) =>
        AddEmoteLine(message.Replace("<MY_NAME>", ChatText.Name(fromName)), tgtName);

    /// <summary>Call when the emote table has changed.</summary>
    public void EmoteDataDisplayUpdate()
    {
        if (MainScreen.Instance is { } screen)
        {
            // The screen can exist before its centre message does, hence the second check.
            screen.CenterMessage?.EmoteDataUpdate();
            m_MainUI.m_shortcutManager2.updateEmoteData();
        }
    }

    public void recvScreenshotEmoteDataNotify_V2(BinaryAdapter body)
    {
        // The list is read completely before the old one is cleared, so a null result keeps the
        // gestures that were there.
        if (body.ReadList(body.readInt32(), ReadScreenshotEmote) is { } emotes)
        {
            m_screenshotEmoteData.Clear();
            m_screenshotEmoteData.AddRange(emotes);
        }
    }

    private static EmoteData ReadScreenshotEmote(BinaryAdapter body)
    {
        // Each entry lies in a block of its own. Start and end must stay paired around the read,
        // or the entries after it are read from the wrong place.
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        EmoteData emote = EmoteData.Read(body);
        chunk.end();
        return emote;
    }

    private void StartMotionEmote(EmoteData emote)
    {
        TakePosture(emote.Param);
        // For sitting, bye and bow, TakePosture above is all; they start no effect or sound and
        // send no emote request.
        if (emote.Param is not (ORVPlayerCharacter.MOTION_SITDOWN or ORVPlayerCharacter.MOTION_BYE or ORVPlayerCharacter.MOTION_BOW))
        {
            startMyEmote(emote.Param, emote.VEffectId, emote.VEffectScale, emote.SoundEffectId);
            Requests.clientCharacterEmoteRequest(emote.EmoteId);
        }
        // Applies to those three motions too. It needs an emote with a line and a selected player;
        // monsters and other objects get none.
        if (emote.TargetMessage.Length > 0 && Objects.getSelect() is { m_characterGroupId: OBJECT_GROUP_PC } player)
        {
            Requests.clientEmoteTargetMessageRequest(OBJECT_GROUP_PC, player.m_characterId, emote.EmoteId);
            recvEmoteTargetMessageNotify(emote.TargetMessage, m_myStatus.GetName(), player.m_name);
        }
    }

    private void AddEmoteLine(string line, string targetName) =>
        addMessage(new(CMessageWindow.MESSAGETYPE_ALL, CMessageWindow.MESSAGECAT_SYSTEM_EXP, CMessageWindow.TARGETDISP_OTHER,
            line.Replace("<TARGET_NAME>", ChatText.Name(targetName)), 255, 255, 255));
}
