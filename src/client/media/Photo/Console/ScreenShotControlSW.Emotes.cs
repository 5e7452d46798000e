/*
 * Keeps a list of emotes and an index into it, steps the index with the pad, plays the chosen
 * emote and pauses the character's motion. ListEmotes has to run first, as it fills the list and
 * sets the index; Cleanup calls it. Frame calls ChooseEmote while PAD_L1 is held, and EmotePause
 * on PAD_R2.
 */
namespace ScreenShot;

/// <summary>The pose: one emote is chosen at a time, or none.</summary>
public sealed partial class ScreenShotControlSW
{
    /// <summary>
    /// Step treats it as one more place in the ring by shifting keys up by 1. With 3 emotes, one
    /// forward from 2 is 8 % 4 - 1 = -1, and one back from -1 is 3 % 4 - 1 = 2.
    /// </summary>
    private const int NoEmote = -1;
    private const float ChoiceStays = 1, ChoiceFades = 2;

    private readonly List<EmoteData> m_emoteDataList = [];
    private int m_emoteKey;
    private bool m_isPause;
    private float m_defaultMotionSpeed = 1;

    /// <summary>Through all emotes, and past either end to none.</summary>
    public static int Step(int key, int by, int count) => (key + 1 + by + count + 1) % (count + 1) - 1;

    private void ListEmotes()
    {
        m_emoteDataList.Clear();
        m_emoteDataList.AddRange(Game.m_characterEmoteDataSet.GetCharacterEmoteDataList(EmoteData.EmoteType.kMotion));
        m_emoteDataList.AddRange(Game.m_screenshotEmoteData);
        m_emoteKey = m_emoteDataList.Count > 0 ? 0 : NoEmote;
    }

    private void ChooseEmote(MultiKeyInput keys)
    {
        int by = (keys.oneCheckKey(DisplayKeyCode.KEY_RIGHT) ? 1 : 0) - (keys.oneCheckKey(DisplayKeyCode.KEY_LEFT) ? 1 : 0);
        if (by != 0)
        {
            m_emoteKey = Step(m_emoteKey, by, m_emoteDataList.Count);
            ShowChoice();
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cursor);
        }
        if (keys.oneCheckKey(DisplayKeyCode.KEY_SELECT) && m_emoteKey != NoEmote)
        {
            PlayEmotion(m_emoteDataList[m_emoteKey]);
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        }
    }

    private void ShowChoice()
    {
        bool isNone = m_emoteKey == NoEmote;
        m_emoteLabel.Text = isNone ? "" : m_emoteDataList[m_emoteKey].Name;
        m_emoteOff.Node.Active = isNone;
        Widget shown = isNone ? m_emoteOff : m_emoteLabel;
        // An earlier fade may have left it transparent.
        shown.Alpha = 1;
        FadeTween.Begin(shown.Node, ChoiceFades, 0).Delay = ChoiceStays;
    }

    private void PlayEmotion(EmoteData emote)
    {
        if (!Game.isMyDead())
        {
            PhotoEmotes.Play(emote);
        }
    }

    private void EmotePause()
    {
        if (Game.isMyDead())
        {
            return;
        }
        m_isPause = !m_isPause;
        (m_pauseIcon.SpriteName, m_pauseIcon.Colour) = m_isPause ? ("ss_teishi_on", Tones.Reward) : ("ss_teishi", Tones.OnInk.Main);
        if (m_isPause)
        {
            // Read before the pause takes hold, so that the same speed can be handed back on
            // resuming; without a character the last known one stays.
            m_defaultMotionSpeed = Game.m_myCharacter?.getMotionSpeed() ?? m_defaultMotionSpeed;
        }
        Walker.MyCharaMotionPause(m_isPause, m_defaultMotionSpeed);
    }
}
