/*
 * Keeps streamed clips decoded ahead of their voices on one background thread. A SoundStream adds
 * itself when built, and passes call its Fill until it returns false.
 */
namespace Engine;

/// <summary>The one thread that decodes all streamed clips.</summary>
internal static class SoundDecoder
{
    private static readonly List<SoundStream> s_streams = [];
    private static readonly AutoResetEvent s_wake = new(false);
    private static Thread? s_thread;

    public static void Add(SoundStream stream)
    {
        lock (s_streams)
        {
            s_streams.Add(stream);
            if (s_thread is null)
            {
                s_thread = new Thread(Work) { IsBackground = true, Name = "Sound decoder", Priority = ThreadPriority.AboveNormal };
                s_thread.Start();
            }
        }
        s_wake.Set();
    }

    private static void Work()
    {
        var work = new List<SoundStream>();
        while (true)
        {
            // Copied, so that Add waits for the copying but not for the decoding.
            lock (s_streams)
            {
                work.Clear();
                work.AddRange(s_streams);
            }
            foreach (SoundStream stream in work)
            {
                if (!Fill(stream))
                {
                    lock (s_streams)
                    {
                        s_streams.Remove(stream);
                    }
                }
            }
            // Nothing signals a draining stream, hence 100 ms, against at least 1.25 s decoded
            // ahead. A Set during the pass is kept, so no new stream is missed.
            s_wake.WaitOne(work.Count == 0 ? Timeout.Infinite : 100);
        }
    }

    private static bool Fill(SoundStream stream)
    {
        try
        {
            return stream.Fill();
        }
        catch (Exception e)
        {
            Log.Exception("Decoding music", e);
            // Puts the end at what was decoded, so Read stops waiting for more.
            stream.Fail();
            return false;
        }
    }
}
