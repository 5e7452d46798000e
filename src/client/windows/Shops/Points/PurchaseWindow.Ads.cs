using System.Globalization;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The page on which the player watches ads for points, or for an effect.</summary>
public sealed partial class PurchaseWindow
{
    private const int AbovePopups = 1;

    /// <summary>In the order of their rows.</summary>
    private static readonly RewardAdType[] s_adTypes = [RewardAdType.MKX, RewardAdType.MKORB, RewardAdType.EAT_BUFF];

    private readonly ScrollColumn m_adTop;
    private readonly Flow m_adGrid;
    private readonly ArrowTabButton m_adButton;

    /// <summary>Dialogs hang below it. The mask keeps the window as it is, the flame says that an answer is awaited.</summary>
    private readonly Node m_popupRoot, m_touchMask, m_communicationIcon;

    private readonly List<AdRewardItem> m_rewardItemList = [];
    private AdRewardDialog? m_messageDialog;

    /// <summary>The player cannot leave meanwhile.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>The reward that is being played for or fetched.</summary>
    public AdRewardItemIcon? CurrentPlayItem { get; set; }

    /// <summary>Builds the page anew from what the server has told.</summary>
    public void InitAdTab()
    {
        m_touchMask.Active = m_communicationIcon.Active = false;
        _answer.End();
        m_rewardItemList.Clear();
        m_adGrid.Clear();
        Array.ForEach(s_adTypes, AddAdRewardItem);
        m_adTop.ToTop();
        m_adButton.SetSmallBadge(m_rewardItemList.Exists(static row => row.CurrentPlayItemIcon?.RewardData?.m_appStatus == RewardAdAppStatus.ENABLED));
        m_adButton.SetOpenCallback(static () =>
            Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.SELECT_ADREWARD_PAGE, 0, 0, 0, Game.m_stLocale));
        EnableFocus(true);
    }

    public void AddAdRewardItem(RewardAdType type)
    {
        if (Game.m_rewardAdDataMap?.GetRewardAdData(type) is { } ads)
        {
            AdRewardItem row = AdRewardItem.AddTo(m_adGrid);
            row.SetParamList(type, ads);
            row.SetPlayButtonCallback(PlayAd);
            m_rewardItemList.Add(row);
        }
    }

    /// <summary>Asks first.</summary>
    /// <param name="focus">Gets the focus back.</param>
    public void PlayAd(RewardAdType type, AdRewardItemIcon icon, ZQUIKeyNavigation? focus)
    {
        m_lastKeyNavigation = focus;
        m_touchMask.Active = true;
        CurrentPlayItem = icon;
        OpenAdRewardDialog(AdRewardDialog.DialogType.Confirm, Texts.POINTS_AD_QUESTION, icon.RewardData?.m_rewardExplain ?? "");
    }

    /// <summary>In place of the one that is open.</summary>
    public void OpenAdRewardDialog(AdRewardDialog.DialogType type, string message, string desc)
    {
        EnableFocus(false);
        m_communicationIcon.Active = false;
        m_touchMask.Active = true;
        _answer.End();
        DestroyDialog();
        m_messageDialog = Popups.Open<AdRewardDialog>(m_popupRoot, AdRewardDialog.Path, AbovePopups);
        m_messageDialog.Open(type, message, desc, canPlay: CurrentPlayItem?.RewardData?.m_appStatus == RewardAdAppStatus.ENABLED);
        m_messageDialog.SetCallback(CB_ConfirmDialog);
    }

    public void CB_ConfirmDialog(AdRewardDialog.ResultIds result)
    {
        if (result == AdRewardDialog.ResultIds.Play && CurrentPlayItem is { RewardData: { } ad } icon)
        {
            m_communicationIcon.Active = true;
            Game.showRewardVideoAd(icon.RewardType, ad.m_adUnitId, ad.m_adTransactionId, ad.m_count);
            DestroyDialog();
        }
        else if (result == AdRewardDialog.ResultIds.Close && m_messageDialog?.DialogTypeId == AdRewardDialog.DialogType.Reward)
        {
            AskForStatus(); // the page is built anew with the answer
            DestroyDialog();
        }
        else
        {
            RemoveMaskAndCloseDialog();
        }
    }

    public void RemoveMaskAndCloseDialog()
    {
        m_touchMask.Active = false;
        DestroyDialog();
        EnableFocus(true);
    }

    /// <summary>The film has ended, one way or another.</summary>
    /// <param name="errorString">What the ads say about a failure.</param>
    public void NotifyAdPlayFinish(RewardAdType type, string transactionId, RewardAdFinishStatus status, string errorString)
    {
        if (status == RewardAdFinishStatus.FAILED)
        {
            ShowError(Texts.POINTS_AD_FAILED + (errorString.Length > 0 ? "\n" + errorString : ""));
        }
        else
        {
            AwaitAnswer();
        }
    }

    /// <summary>The server has counted the film, or not.</summary>
    public void NotifyAdPlayResult(RewardAdType type, string transactionId, RewardAdResult result)
    {
        switch (result)
        {
            case RewardAdResult.OK:
                AskForStatus();
                break;
            case RewardAdResult.PROCESSING:
                break;
            case RewardAdResult.REWARD_AVAILABLE:
                if (CurrentPlayItem is not null)
                {
                    Requests.clientRewardAdWatchRewardRequest(type, transactionId); // a late answer may be about the film before
                    AwaitAnswer();
                }
                break;
            case RewardAdResult.ERR_LOAD_ERROR:
                ShowError("load ad failed");
                break;
            case RewardAdResult.ERR_NO_REWARD_CONDITION:
                ShowError("no reward condition");
                break;
            default:
                ShowError(CodeOf(result));
                break;
        }
    }

    /// <param name="message">What the player got.</param>
    public void NotifyAdObtainRewardResult(RewardAdType type, string transactionId, RewardAdResult result, string message)
    {
        if (result == RewardAdResult.OK)
        {
            OpenAdRewardDialog(AdRewardDialog.DialogType.Reward, Texts.POINTS_AD_REWARD, message);
            SetMyPoint();
        }
        else if (result != RewardAdResult.PROCESSING)
        {
            ShowError(CodeOf(result));
        }
    }

    protected override void Destroyed() => _answer.End();

    private static string CodeOf(RewardAdResult result) => string.Create(CultureInfo.InvariantCulture, $"code:{(int)result}");

    private void ShowError(string desc) => OpenAdRewardDialog(AdRewardDialog.DialogType.Result, Texts.MES_INDEX_COMMON_ERROR_STR, desc);

    private void AskForStatus()
    {
        m_communicationIcon.Active = true;
        AwaitAnswer();
        Requests.clientRewardAdStatusRequest();
    }

    private void AwaitAnswer() => _answer.Begin(late: () => ShowError(Texts.MES_INDEX_SP_30220));

    private void DestroyDialog()
    {
        if (m_messageDialog.Live())
        {
            m_messageDialog.Node.Active = false;
            Scene.Destroy(m_messageDialog.Node);
        }
        m_messageDialog = null;
    }
}
