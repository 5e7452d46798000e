namespace yxMobile;

public sealed partial class CharacterListManager
{
    /// <summary>Connects to the game server. After a failure it tries again twice, and from the beginning when the kind of connection has changed.</summary>
    public sealed class ModeExecAutoConnect : ModeExecute
    {
        /// <summary>Milliseconds between two tries.</summary>
        private const int Pause = 5000;

        private const int MoreTries = 2;

        private int m_startNetType, m_retryCnt;

        /// <summary>In milliseconds of the client's clock.</summary>
        private long m_reconnectStartTime;

        public enum PHASE
        {
            NONE, RECONNECT_WAIT, CONNECT_WAIT, CONNECT_ERROR, ACCOUNT_ERROR, CONNECTED
        }

        public override MODE Mode => MODE.AUTO_CONNECT;

        public PHASE Phase { get; private set; }

        public override bool isError() => Phase is PHASE.CONNECT_ERROR or PHASE.ACCOUNT_ERROR;

        public override bool enter(ModeController controller)
        {
            (Phase, m_startNetType, m_retryCnt) = (PHASE.CONNECT_WAIT, Game.m_connectionType, 0);
            if (AutoSignIn.isError())
            {
                AutoSignIn.cleanup();
                Connect();
            }
            else if (!AutoSignIn.isConnected() && !AutoSignIn.isConnecting())
            {
                Connect();
            }
            return true;
        }

        public override bool exit(ModeController controller)
        {
            Phase = PHASE.NONE;
            return true;
        }

        public override bool proceed(ModeController controller, float frameTime)
        {
            if (Phase == PHASE.CONNECT_WAIT)
            {
                WaitForConnection();
            }
            else if (Phase == PHASE.RECONNECT_WAIT && JavaSystem.currentTimeMillisStatic() - m_reconnectStartTime >= Pause)
            {
                AutoSignIn.cleanup();
                Connect();
                if (Game.m_connectionType != m_startNetType)
                {
                    (m_startNetType, m_retryCnt) = (Game.m_connectionType, 0);
                }
                Phase = PHASE.CONNECT_WAIT;
            }
            return true;
        }

        private void WaitForConnection()
        {
            if (AutoSignIn.isError())
            {
                if (AutoSignIn.ConnectState == AutoConnect.CONNECT_STATE.QLMR_AUTH_ACCOUNT_ERROR)
                {
                    Phase = PHASE.ACCOUNT_ERROR;
                }
                else if (m_retryCnt++ >= MoreTries || AutoSignIn.isMaintenance())
                {
                    Phase = PHASE.CONNECT_ERROR;
                    AutoSignIn.clearUseAliveGsId();
                }
                else
                {
                    if (AutoSignIn.isNoGsError())
                    {
                        AutoSignIn.useAliveGsId();
                    }
                    TryLater();
                }
            }
            else if (AutoSignIn.isConnected())
            {
                Phase = PHASE.CONNECTED;
            }
            else if (AutoSignIn.ConnectPhase == AutoConnect.CONNECT_PHASE.NONE)
            {
                if (m_retryCnt++ >= MoreTries)
                {
                    Phase = PHASE.CONNECT_ERROR;
                }
                else
                {
                    TryLater();
                }
            }
        }

        private void TryLater() => (m_reconnectStartTime, Phase) = (JavaSystem.currentTimeMillisStatic(), PHASE.RECONNECT_WAIT);

        private void Connect()
        {
            AutoSignIn.UseConnect = AutoConnect.USE_CONNECT.ON;
            AutoSignIn.proceed();
        }
    }
}
