namespace yxMobile;

public sealed partial class CharacterListManager
{
    /// <summary>Fetches the list. It waits as long as the connection stands.</summary>
    public sealed class ModeExecCharaDownload(bool isChallengeMapMode) : ModeExecute
    {
        public enum STATE
        {
            NONE, CONNECTING, LIST_LOADING, LIST_LOAD_OK, LIST_LOAD_ERROR, CONNECT_ERROR, ACCOUNT_ERROR
        }

        public override MODE Mode => MODE.DOWNLOAD;

        public STATE State { get; private set; }

        /// <summary>Null until it came.</summary>
        public CharaSelData? List { get; private set; }

        public override bool isError() => State >= STATE.LIST_LOAD_ERROR;

        public override bool enter(ModeController controller)
        {
            (List, AutoSignIn.UseConnect, State) = (null, AutoConnect.USE_CONNECT.ON, STATE.CONNECTING);
            return true;
        }

        public override bool exit(ModeController controller) => true;

        public override bool proceed(ModeController controller, float frameTime)
        {
            if (AutoSignIn.isError())
            {
                State = AutoSignIn.ConnectState == AutoConnect.CONNECT_STATE.QLMR_AUTH_ACCOUNT_ERROR ? STATE.ACCOUNT_ERROR : STATE.CONNECT_ERROR;
            }
            else if (State == STATE.CONNECTING && AutoSignIn.isConnected())
            {
                Requests.clientCharacterListRequest2(isChallengeMapMode);
                State = STATE.LIST_LOADING;
            }
            return true;
        }

        internal void Take(CharaSelData list) => (List, State) = (list, STATE.LIST_LOAD_OK);
    }
}
