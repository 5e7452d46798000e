namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>While an ad covers the game, a phone may hold the main thread. A thread of its own keeps the connection awake.</summary>
    public sealed partial class SendRewardAdEventDelegate
    {
        // Milliseconds
        private const int PingEvery = 10_000, LongestAd = 1_800_000, LookEvery = 200;

        private readonly Lock m_threadLock = new();
        private bool m_useThread, m_threadQuit;
        private Thread? m_thread;

        private void StartThread()
        {
            long start = JavaSystem.currentTimeMillisStatic();
            m_thread = new(() => KeepAlive(start)) { IsBackground = true, Name = "ad keep-alive" };
            m_thread.Start();
        }

        /// <summary>It ends soon, not at once.</summary>
        private void StopThread()
        {
            if (m_thread is not null)
            {
                lock (m_threadLock)
                {
                    m_threadQuit = true;
                }
            }
        }

        /// <param name="last">When the connection was last known to be awake.</param>
        private void KeepAlive(long last)
        {
            long sum = 0;
            while (sum < LongestAd && !IsQuit() && !GameLoop.isApplicationQuited)
            {
                long passed = JavaSystem.currentTimeMillisStatic() - last;
                if (passed < PingEvery)
                {
                    Thread.Sleep(LookEvery);
                    continue;
                }
                InstanceManager services = InstanceManager.Instance;
                if (services.getInstance(INSTANCEID.GAMEDATASET) != m_iGDS // another game has begun
                    || services.getInstance<IRMQ>(INSTANCEID.RMQ) is not { } connection || connection.getState() != IRMQState.IRMQ_STATE_UP)
                {
                    return;
                }
                connection.pingAsync();
                last += passed;
                sum += passed;
            }
        }

        private bool IsQuit()
        {
            lock (m_threadLock)
            {
                return m_threadQuit;
            }
        }
    }
}
