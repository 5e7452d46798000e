/*
 * Runs the popups for registering, editing and searching, and reacts to the manager's answers. A
 * confirmed form sends a request; the answer comes back later through the handlers, which Started
 * subscribes and Destroyed removes. Handlers and popups do not load the list themselves except in
 * Search: they set m_state, and Frame does the rest. The wait dialog stands between a start
 * request and its answer, so each way in which that request can end has to pass through
 * CloseWaitDialog.
 */
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>The forms that open from the list, and what comes of them.</summary>
public sealed partial class PartyRecruitListControl
{
    private void OnOpenRegister() => OpenForm(PartyRecruitRegisterControl.Path, info =>
    {
        // The dialog appears only when the manager took the request; after a refusal no answer
        // would come to close it.
        if (Recruits.recruitStartRequest(info))
        {
            CloseWaitDialog();
            m_waitDialog = WaitDialog.CreateWindow(_form?.Node);
            m_waitDialog.SetLoopText(Texts.MES_INDEX_PT_RECRUIT_REGISTER_WAIT_MESSAGE);
        }
    });

    private void OnOpenEdit() => OpenForm(PartyRecruitRegisterControl.EditPath, static info => Recruits.recruitEditRequest(info));

    private void OpenForm(string path, Action<RecruitDetailInfo> confirmed)
    {
        // An earlier form goes first, so that _form refers to the one form that is open and no
        // second one can confirm.
        ZQUITools.DestroyGameObject(_form);
        _form = Popups.Open<PartyRecruitRegisterControl>(m_popupRoot, path, Sizes.WindowDepth);
        _form.Confirmed += confirmed;
    }

    private void OnOpenSearch() =>
        Popups.Open<PartyRecruitSearchControl>(m_popupRoot, PartyRecruitSearchControl.Path, Sizes.WindowDepth).Finished += (filter, byName) =>
    {
        if (byName)
        {
            // A search by name starts from a new filter that holds the name alone; the other
            // choices of the search form do not go with it. The old name is only offered as the
            // text to begin with.
            PartyDialogs.AskText(m_popupRoot, Texts.MES_INDEX_PT_RECRUIT_SEARCH_INPUT_NAME_MESSAGE, filter.m_recruitName,
                Texts.MES_INDEX_PT_RECRUIT_SEARCH_BTN_LABEL, name => Search(new() { m_recruitName = name }, useName: true));
        }
        else
        {
            Search(filter, useName: false);
        }
    };

    private void Search(PartyRecruitFilterInfo filter, bool useName)
    {
        Recruits.recruitListRequest(filter, useName);
        // Frame waits in this state until the manager no longer loads, and then builds the rows.
        m_state = State.LOADING;
    }

    /// <summary>A recruitment was begun or changed: the list is read anew. The form stays until the player closes it.</summary>
    private void OnRecruitStartResponsed(StartRecruitResult result)
    {
        CloseWaitDialog();
        // Frame sends the request with a null filter, so after this the list is no longer narrowed
        // by an earlier search.
        m_state = State.NEXT_LOAD;
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
    }

    /// <summary>The form stays open, so that the player can mend what was wrong.</summary>
    private void OnRecruitStartError(StartRecruitResult result)
    {
        CloseWaitDialog();
        // A result without an arm of its own gives null, and then only the wait dialog closes.
        string? message = result switch
        {
            StartRecruitResult.SRR_ERROR => Texts.MES_INDEX_PT_RECRUIT_REGISTER_ERROR,
            StartRecruitResult.SRR_NG_BADWORD_NAME => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADWORD_NAME,
            StartRecruitResult.SRR_NG_BADMOJI_NAME => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADMOJI_NAME,
            StartRecruitResult.SRR_NG_MIN_LENGTH_NAME => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_MIN_LENGTH_NAME,
            StartRecruitResult.SRR_NG_MAX_LENGTH_NAME => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_MAX_LENGTH_NAME,
            StartRecruitResult.SRR_NG_BADWORD_COMMENT => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADWORD_COMMENT,
            StartRecruitResult.SRR_NG_BADMOJI_COMMENT => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADMOJI_COMMENT,
            StartRecruitResult.SRR_NG_MAX_LENGTH_COMMENT => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_MAX_LENGTH_COMMENT,
            StartRecruitResult.SRR_NG_BADWORD_PASSWORD => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADWORD_PASSWORD,
            StartRecruitResult.SRR_NG_BADMOJI_PASSWORD => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADMOJI_PASSWORD,
            StartRecruitResult.SRR_NG_MIN_LENGTH_PASSWORD => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_MIN_LENGTH_PASSWORD,
            StartRecruitResult.SRR_NG_MAX_LENGTH_PASSWORD => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_MAX_LENGTH_PASSWORD,
            StartRecruitResult.SRR_NG_BOSS_COOP => Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BOSS_COOP,
            _ => null,
        };
        if (message is not null)
        {
            PartyDialogs.Tell(m_popupRoot, message, Texts.MES_INDEX_PT_RECRUIT_CLOSE_BTN_LABEL);
        }
    }

    /// <summary>The player must not wait for ever.</summary>
    private void OnRecruitRequestTimeout(RequestState kind)
    {
        // A timeout of these two is handled like SRR_ERROR, which closes the wait dialog and tells
        // the player. A timeout of the list needs nothing here, as Frame asks isListTimeout
        // itself.
        if (kind is RequestState.START or RequestState.EDIT)
        {
            OnRecruitStartError(StartRecruitResult.SRR_ERROR);
        }
    }

    /// <summary>After a recruitment has begun, the player sees it.</summary>
    private void OnRecruitInfoNotify(RecruitInfoResult result, RecruitDetailInfo info, bool myInfo1st)
    {
        // Details that are already open are left alone, so the notice does not replace what the
        // player is reading.
        if (result == RecruitInfoResult.RIR_OK && myInfo1st && !m_detailWindow.Live())
        {
            OpenDetail(info.m_recruitId);
        }
    }

    private void CloseWaitDialog()
    {
        // The field may be null, or the dialog may be gone already, so it is closed only while it
        // lives. That lets the handlers call this without knowing whether a dialog was opened.
        if (m_waitDialog.Live())
        {
            m_waitDialog.Close();
        }
        m_waitDialog = null;
    }
}
