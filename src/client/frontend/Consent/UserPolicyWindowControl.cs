namespace yxMobile;

/// <summary>Tells players who accepted older terms of use what has changed, and takes their answer.</summary>
[Spare]
public sealed class UserPolicyWindowControl : Behaviour
{
    private const int AddDepth = 200;
    private const float GrowTime = 0.3f;

    /// <summary>Labels of the text table.</summary>
    public string m_dlgMessageId = "CONSENT_NEEDED";
    public string m_dlgBtnTextId = "SIGN_IN_BACK";

    private int m_version = 1;
    private Node? m_dialogObject;

    public void OnClick_Agree()
    {
        RecordStore.saveUserPolicyAcceptedVersion(m_version);
        Accept();
    }

    public void OnClick_Disagree() =>
        Open(ZQUITools.GetLocaleMessage(m_dlgMessageId, "Fernhollow Online\nをプレイするには、\n「利用規約」への同意が必要です。", true, false));

    public void OnClick_OpenUserPolicy()
    {
    }

    public void OnFinishedCancelDialog(object? dialog) => m_dialogObject = null;

    protected override void Started()
    {
        UserPolicyInfo? info = RecordStore.loadUserPolicyInfo();
        m_version = info is { m_version: > 0 } ? info.m_version : 1;
        int accepted = RecordStore.loadUserPolicyAcceptedVersion();
        if (accepted == m_version)
        {
            Accept();
        }
        else if (accepted != 0)
        {
            string notice = Game.m_stLocale == "ja" ? info?.m_messageJa ?? "" : info?.m_messageEn ?? "";
            if (notice.Length > 0)
            {
                Open(notice.Replace("@n", "\n"));
            }
        }
    }

    private static void Accept()
    {
        Game.setUserPolicyAgree(true);
    }

    private void Open(string message)
    {
        m_dialogObject = ZQUITools.OpenDialog(Node, ZQResources.Load<Template>(ZQDialogResult.Path), AddDepth, this, OnFinishedCancelDialog);
        if (m_dialogObject?.Get<ZQDialogResult>() is not { } result)
        {
            return;
        }
        result.SetMessage(message);
        result.SetButtonLabel(0, ZQUITools.GetLocaleMessage(m_dlgBtnTextId, "戻る", true, false), true);
        m_dialogObject.LocalScale = new(0, 0, 1);
        ScaleTween.Begin(m_dialogObject, GrowTime, Vector3.One);
    }
}
