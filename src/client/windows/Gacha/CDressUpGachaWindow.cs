using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>The window of the item gachas: it chooses what to open with, and passes on what the game hears meanwhile.</summary>
public sealed class CDressUpGachaWindow() : WindowLayer<DressUpGachaControl>(GameDataSet.CTRLMODE_DRESSUP_GACHA_WINDOW, "DressUpGachaWindow")
{
    private const string TutorialGacha = "tutorial_gacha_id";
    internal const string LotteryGacha = "free_ticket_0";
    internal const string RareLotteryGacha = "free_ticket_1";

    /// <summary>Empty for the newest of its kind.</summary>
    private string m_openGachaId = "";

    protected override bool ToleratesSecondOpen => true;

    public void cleanup() => closeLayer();

    /// <param name="openGachaId">Below 1 for the newest one.</param>
    public void setOpenGachaId(int openGachaId) => m_openGachaId = openGachaId >= 1 ? $"{openGachaId}" : "";

    /// <summary>The window has destroyed itself when it is gone here.</summary>
    public override bool proceed(float oneFrameSpeed)
    {
        if (!isOpenLayer())
        {
            closeLayer();
        }
        return isOpenLayer();
    }

    /// <summary>The player is back from a web page or a shop.</summary>
    public void resumeOpenWeb() => View?.ResumeOpenWeb();

    public void requestCancelTutorial() => View?.OnCancelGachaTutorial();

    public void updateGachaPoint() => View?.UpdateGachaPoint();

    /// <param name="param">With its lowest bit samples stand in for the server.</param>
    protected override DressUpGachaControl Open(int param)
    {
        bool isTutorial = Game.getGachaTutorialState() is GachaTutorialStatus.State.START or GachaTutorialStatus.State.WAIT;
        GachaType type = Choose(isTutorial);
        if (type != GachaType.NONE)
        {
            Gachas.loadStart(type, m_openGachaId, reload: true, useDebug: (param & 1) != 0);
        }
        DressUpGachaControl view = OpenTemplate(DressUpGachaControl.Path);
        view.Window.OnClose.Set(view.OnClick_CloseButton);
        view.Window.OnBack.Set(view.OnClick_BackButton);
        view.m_type = type == GachaType.NONE ? GachaType.DRESSUP : type;
        view.m_onEventReturn = OnEventReturn;
        view.m_useDebug = (param & 1) != 0;
        if (type == GachaType.NONE)
        {
            view.ChangeErrorMode();
        }
        view.InitTutorialMode(isTutorial && type == GachaType.DRESSUP);
        return view;
    }

    protected override void Closed() => Game.m_thumbnailImage.delete();

    /// <returns>NONE when the server offers no item gacha.</returns>
    private GachaType Choose(bool isTutorial)
    {
        if (Game.isEnableItemGachaDressUp())
        {
            m_openGachaId = isTutorial ? TutorialGacha : m_openGachaId;
            return GachaType.DRESSUP;
        }
        if (Game.isEnableItemGachaSpecial())
        {
            m_openGachaId = "";
            return GachaType.SPECIAL;
        }
        if (Game.isEnableItemGachaRareLottery() || Game.isEnableItemGachaLottery())
        {
            m_openGachaId = Game.isEnableItemGachaRareLottery() ? RareLotteryGacha : LotteryGacha;
            return GachaType.LOTTERY;
        }
        return GachaType.NONE;
    }

    private void OnEventReturn() => m_isReturnMenu = true;
}
