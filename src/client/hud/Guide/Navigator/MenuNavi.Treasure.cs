using System.Collections;

namespace drawLib;

/// <summary>The opening of a treasure box.</summary>
public sealed partial class MenuNavi
{
    private const int Things = GameDataSet.OBJECT_GROUP_NPC, BoxOpens = 28, BoxStaysOpen = 29;

    /// <summary>Seconds: until the coins ring, and from then to the end.</summary>
    private const float BoxOpeningTime = 1, BoxOpenTime = 0.2f;

    /// <param name="characterId">The box, as a thing in the world.</param>
    public void registerResultDisciplineStart(int characterId) =>
        addAction(Guidance(Mode.DisciplineStart, delay: 0, TreasureBox(characterId)), RunOrder.Later);

    /// <summary>The server tells the item by its name, and has put it into the bag by now. Null when it stays in the box.</summary>
    private static ItemDataSet? FindIn(CTreasureInfoData box) => !box.openMessage.Contains(box.treasureItemName, StringComparison.Ordinal) ? null
        : Game.findItemDataSet(box.treasureItemName);

    private static void MoveBox(int characterId, int motion) => Objects.changeMotion(
        Things, characterId, motion, motionNotifyFlags: 0, pos: null, GameDataSet.MotionFromType.FROM_NORMAL, needCharacterCreate: true);

    private IEnumerable TreasureBox(int characterId)
    {
        CTreasureInfo box = Game.m_treasureInfo;
        m_enableDialogKeyEvent = true;
        Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        try
        {
            Objects.setSelect(Things, characterId, userSelect: true); // or the camera would look at somebody who stands near
            yield return null; // a change of the target ends its camera
            Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_APPROACH3, GameDataSet.EVENTCAMERA_ID_TREASURE_BOX);
            while (box.getStatus() is not (CTreasureInfo.STAT_OBTAIN_INFO or CTreasureInfo.STAT_ERROR))
            {
                if (!box.Answer.IsOn)
                {
                    yield break;
                }
                yield return null;
            }
            bool opens = box.getStatus() == CTreasureInfo.STAT_OBTAIN_INFO;
            if (opens)
            {
                foreach (object? frame in OpenBox(characterId))
                {
                    yield return frame;
                }
            }
            if ((opens ? box.m_data.openMessage : Texts.GUIDE_BOX_FAILED) is { Length: > 0 } message)
            {
                openDialog(message, change_mode: true, dims: false); // the open box stays in the light
                if (opens && FindIn(box.m_data) is { } found)
                {
                    m_messageDialog!.ShowItem(found);
                }
            }
            while (IsDialogOpen)
            {
                yield return null;
            }
        }
        finally
        {
            FadeMusic(volume: 1, seconds: 1);
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_TREASURE_BOX);
            box.setStatus(CTreasureInfo.STAT_STANDBY); // also after a success, or no other box could be opened
        }
    }

    private IEnumerable OpenBox(int characterId)
    {
        static float TimeInField() => Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL ? FrameTime.Delta : 0;

        MoveBox(characterId, BoxOpens);
        for (float time = 0; time <= BoxOpeningTime; time += TimeInField())
        {
            yield return null;
        }
        PlaySE(PlaySE_ID.Money);
        MoveBox(characterId, BoxStaysOpen);
        for (float time = 0; time < BoxOpenTime && !IsTapOrSelect; time += TimeInField())
        {
            yield return null;
        }
    }
}
