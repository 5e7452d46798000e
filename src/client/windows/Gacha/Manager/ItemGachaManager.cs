using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>
/// Loads the item gachas, plays them and takes their bonus prizes: for each kind of gacha one record with three states, which the window asks for
/// in every frame. Main thread.
/// </summary>
public sealed partial class ItemGachaManager : IRecvMessageObserver
{
    /// <summary>The server asks the player to wait while it is being worked on.</summary>
    private const int UnderMaintenance = (int)GachaInfoResult.MAINTENANCE;

    private readonly GachaImageCache m_imageCache = new();

    /// <summary>Samples stand in for the server.</summary>
    private bool m_useDebug = true;

    /// <summary>By the kind of gacha; empty before the first clean-up.</summary>
    private StateData[] m_stateData = [];

    /// <summary>Forgets every gacha.</summary>
    public void cleanup()
    {
        m_stateData = [new(), new(), new()];
        destroyViewModel();
        m_useDebug = true;
    }

    /// <summary>Once a frame.</summary>
    /// <param name="oneFrameSpeed">Seconds since the last one.</param>
    public void proceed(float oneFrameSpeed)
    {
        m_imageCache.proceed();
        if (m_stateData.Length == 0)
        {
            return;
        }
        if (m_useDebug)
        {
            debugProceed(oneFrameSpeed);
        }
        ProceedViewModels(oneFrameSpeed);
    }

    public void registerRecvMessage(RecvMessage recvMessage)
    {
        foreach (int id in (ReadOnlySpan<int>)[SV_ITEM_GACHA_INFO_REQUEST_ANSWER, SV_ITEM_GACHA_INFO_NOTIFY, SV_ITEM_GACHA_LIST_REQUEST_ANSWER,
            SV_ITEM_GACHA_LIST_NOTIFY, SV_ITEM_GACHA_PLAY_REQUEST_ANSWER, SV_ITEM_GACHA_PLAY_RESPONSE, SV_ITEM_GACHA_BONUS_GET_ITEM_REQUEST_ANSWER,
            SV_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE, SV_ITEM_GACHA_PRELOAD_IMAGE_NOTIFY, SV_ITEM_GACHA_BADGE_INFO_NOTIFY, SV_GACHA_IMAGE_HASH_RESULT])
        {
            recvMessage.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(ItemGachaManager));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        switch (protocolType)
        {
            case SV_ITEM_GACHA_INFO_REQUEST_ANSWER:
                recvInfoAnswer(binAdp);
                break;
            case SV_ITEM_GACHA_INFO_NOTIFY:
                recvInfoNotify(binAdp);
                break;
            case SV_ITEM_GACHA_LIST_REQUEST_ANSWER:
                ReadHeader(binAdp, hasSession: false);
                break;
            case SV_ITEM_GACHA_LIST_NOTIFY:
                recvListNotify(binAdp);
                break;
            case SV_ITEM_GACHA_PLAY_REQUEST_ANSWER:
                recvPlayAnswer(binAdp);
                break;
            case SV_ITEM_GACHA_PLAY_RESPONSE:
                recvPlayResponse(binAdp);
                break;
            case SV_ITEM_GACHA_BONUS_GET_ITEM_REQUEST_ANSWER:
                recvBonusAnswer(binAdp);
                break;
            case SV_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE:
                recvBonusResponse(binAdp);
                break;
            case SV_ITEM_GACHA_PRELOAD_IMAGE_NOTIFY:
                recvPreloadImages(binAdp);
                break;
            case SV_ITEM_GACHA_BADGE_INFO_NOTIFY:
                Game.m_gachaBadgeInfo.Read(binAdp);
                break;
            case SV_GACHA_IMAGE_HASH_RESULT:
                recvGachaImageHashResult(binAdp);
                break;
        }
    }
}
