/*
 * Opens the recruitment list window from a bit field. Open turns the bits into a list request, a
 * back button and an opened edit form, and does the request before it builds the view.
 * SetOpenEdit, SetOpenDetail and SetLoading pass a wish to the view, which acts on it in its next
 * frame; without a view they do nothing.
 */
namespace yxMobile;

/// <summary>Parties that look for members.</summary>
public sealed class CPartyRecruitListWindow()
    : WindowLayer<PartyRecruitListControl>(GameDataSet.CTRLMODE_PARTY_RECRUIT_LIST_WINDOW, "PartyRecruitListWindow")
{
    /// <summary>Bits of the parameter.</summary>
    public const int OP_DISP_RETURN_BTN = 1, OP_USE_FILTER = 16, OP_SHOW_EDIT = 32, OP_NO_LOAD = 64;

    private bool m_forceReturnToClose;

    public bool isEnableReturnBtn { get; private set; }

    public void cleanup() => closeLayer();

    public override bool isReturnMenu() => m_isReturnMenu && !m_forceReturnToClose;

    /// <summary>Opens the form for the own recruitment.</summary>
    public void SetOpenEdit() => View?.StartOpenEdit();

    public void SetOpenDetail(int partyRecruitId) => View?.StartOpenDetail(partyRecruitId);

    public void SetLoading() => View?.SetLoading();

    /// <summary>The back button closes the window for good.</summary>
    public void SetForceReturnToClose() => m_forceReturnToClose = true;

    protected override PartyRecruitListControl Open(int param)
    {
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        // Each opening takes back an earlier SetForceReturnToClose, so that call must come after
        // the window is opened.
        m_forceReturnToClose = false;
        // With 17 (16 + 1) the manager's stored filter is used and the back button shows; with 64
        // no request goes out and the view takes the list the manager holds.
        if ((param & OP_NO_LOAD) == 0)
        {
            recruits.recruitListRequest((param & OP_USE_FILTER) != 0 ? recruits.m_listFilter : null, useName: false);
        }
        isEnableReturnBtn = (param & OP_DISP_RETURN_BTN) != 0;
        PartyRecruitListControl view = OpenTemplate(PartyRecruitListControl.Path);
        view.Window.HasBack = isEnableReturnBtn;
        if ((param & OP_SHOW_EDIT) != 0)
        {
            view.StartOpenEdit();
        }
        return view;
    }
}
