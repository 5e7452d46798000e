/*
 * Shares a fixed set of voices among the sound effects of one channel. A voice rests in either the
 * free list or the used one; PlaySe takes it with NewSEInfo, which removes it from both, and hands
 * it back through Use before playing it. SoundManager.Frame calls Run, which returns ended voices
 * to the free list, and then reads IsDucking to decide whether the music is lowered.
 */
namespace yxMobile;

public sealed partial class SoundManager
{
    /// <summary>Sound effects that share a fixed number of voices.</summary>
    public sealed class ChannelInfo
    {
        private const int MAX_SAME_NAME_COUNT = 4;

        /// <summary>What plays here lowers the music.</summary>
        public readonly bool m_duckSend;

        public readonly SoundElement[] m_table;

        /// <summary>In use, the one that was taken first at the front.</summary>
        private readonly List<SoundElement> m_list, m_freeList;

        public ChannelInfo(SoundElement[] voices, bool duckSend)
        {
            (m_table, m_duckSend) = (voices, duckSend);
            m_freeList = [.. voices];
            m_list = new(voices.Length);
        }

        public bool IsDucking
        {
            get
            {
                foreach (SoundElement voice in m_list)
                {
                    if (m_duckSend && voice.IsPlaying)
                    {
                        return true;
                    }
                }
                return false;
            }
        }

        /// <summary>Frees the voices that have ended.</summary>
        public void Run()
        {
            foreach (SoundElement voice in m_list)
            {
                voice.Run();
            }
            // Backwards, because Free removes the entry at i; going forwards would skip the one
            // that moves into its place.
            for (int i = m_list.Count - 1; i >= 0; i--)
            {
                if (!m_list[i].IsPlaying || m_list[i].IsLoopLimit())
                {
                    Free(m_list[i]);
                }
            }
        }

        /// <summary>Takes a voice for a new sound: a free one, else one that has ended, else the least important one.</summary>
        public SoundElement NewSEInfo(string name)
        {
            // Comes before the choice of a voice, since it may free one that the next line can
            // then take.
            LimitSameName(name);
            // With no free voice, those of the channel are in m_list, so LeastImportant finds at
            // least one there.
            SoundElement voice = m_freeList.Count > 0 ? m_freeList[0] : Ended() ?? LeastImportant();
            m_freeList.Remove(voice);
            m_list.Remove(voice);
            return voice;
        }

        /// <summary>
        /// Must follow each NewSEInfo: a voice in neither list is not run, stopped by StopAll or
        /// given out again.
        /// </summary>
        public void Use(SoundElement voice) => m_list.Add(voice);

        public void StopAll(float fade)
        {
            foreach (SoundElement voice in m_list)
            {
                voice.Stop(fade);
            }
        }

        private void Free(SoundElement voice)
        {
            voice.Stop(0);
            m_list.Remove(voice);
            m_freeList.Add(voice);
        }

        private void LimitSameName(string name)
        {
            int count = 0;
            SoundElement? oldest = null;
            foreach (SoundElement voice in m_list)
            {
                if (voice.IsPlaying && voice.m_name == name)
                {
                    count++;
                    oldest = oldest is null || voice.m_startTime < oldest.m_startTime ? voice : oldest;
                }
            }
            // With four of one name playing, the oldest stops and the new sound becomes the fourth
            // again. A count above 0 means that oldest is set.
            if (count >= MAX_SAME_NAME_COUNT)
            {
                Free(oldest!);
            }
        }

        private SoundElement? Ended()
        {
            foreach (SoundElement voice in m_list)
            {
                if (!voice.IsPlaying)
                {
                    return voice;
                }
            }
            return null;
        }

        /// <summary>
        /// The lowest m_priority gives way. Among equals the one taken first does: of 5, 3, 3 in
        /// list order, the first 3.
        /// </summary>
        private SoundElement LeastImportant()
        {
            SoundElement least = m_list[0];
            foreach (SoundElement voice in m_list)
            {
                least = voice.m_priority < least.m_priority ? voice : least;
            }
            return least;
        }
    }
}
