/*
 * Fills the two lists, gestures and balloons, and plays what is chosen from them. MakeEmoteTable
 * has to run before MakeEmoteList and MakeBubblesList, because the lists keep the arrays that they
 * are given. A click on a row leads through Fill's callback to StartEmote, which sends a balloon
 * to the server as a request and plays a gesture through PhotoEmotes.
 */
namespace ScreenShot;

/// <summary>The lists of gestures and of balloons.</summary>
public sealed partial class ScreenShotControl
{
    private EmoteData[] m_motions = [], m_stamps = [];

    public void OnClickEmote()
    {
        // The other list is closed first, so that the two are not open together.
        m_bubbles.Close();
        m_emote.Open();
    }

    public void OnClickBubbles()
    {
        m_emote.Close();
        m_bubbles.Open();
    }

    private void MakeEmoteTable()
    {
        m_emoteList.Clear();
        foreach (EmoteData emote in Game.m_characterEmoteDataSet.GetCharacterEmoteDataList().Values.Concat(Game.m_screenshotEmoteData))
        {
            m_emoteList.TryAdd(emote.EmoteId, emote); // what the character has itself comes first
        }
        // An emote of another type stays in m_emoteList but appears in neither list.
        m_motions = [.. m_emoteList.Values.Where(static emote => emote.Type == EmoteData.EmoteType.kMotion)];
        m_stamps = [.. m_emoteList.Values.Where(static emote => emote.Type == EmoteData.EmoteType.kStamp)];
    }

    private void MakeEmoteList()
    {
        m_emote.OnClickClose.Add(m_emote.Close);
        Fill(m_emote, m_motions, emote => StartEmote(emote.EmoteId));
    }

    private void MakeBubblesList()
    {
        m_bubbles.OnClickClose.Add(m_bubbles.Close);
        m_bubbles.OnClickDelete.Add(() =>
        {
            Layer.NeedStopStamp = true;
            m_bubbles.Close();
        });
        Fill(m_bubbles, m_stamps, emote => StartEmote(emote.EmoteId));
    }

    private static void Fill(ScreenShotListButton list, EmoteData[] emotes, Action<EmoteData> play) => list.CreateList(emotes.Length,
        row =>
        {
            play(emotes[row.Get<SSVrItem>()!.ItemIndex]);
            list.Close();
        },
        row =>
        {
            SSVrItem item = row.Get<SSVrItem>()!;
            // A row whose index is outside the array gets an empty label.
            item.SetLabel(item.ItemIndex >= 0 && item.ItemIndex < emotes.Length ? emotes[item.ItemIndex].Name : "");
        });

    private void StartEmote(int emoteId)
    {
        if (!m_emoteList.TryGetValue(emoteId, out EmoteData? emote) || Game.isMyDead())
        {
            return;
        }
        if (emote.Type == EmoteData.EmoteType.kStamp)
        {
            // A balloon leaves a paused motion paused; only a gesture goes on to the steps below.
            Requests.clientEmotionRequest(emote.Param, Game.m_myCharacterId);
            return;
        }
        // A gesture ends the pause: the flag, the motion's speed and the button must change
        // together, or the button would show a pause that no longer holds.
        m_isPause = false;
        Walker.MyCharaMotionPause(isEmotePause: false, m_defaultMotionSpeed);
        SwitchButton(Button.ButtonID.Pause, false);
        // Goes back to action 0 before the new gesture begins.
        Game.changeMyAction(0, repeat: true, speed: 1, force: false);
        PhotoEmotes.Play(emote);
    }
}
