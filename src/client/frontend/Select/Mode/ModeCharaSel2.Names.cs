/*
 * Leads the selected character through a new name: warning, input, confirmation, request.
 * AskForName opens the warning, and FollowQuestion reads the answers and calls OpenNameInput or
 * SendName. In between, checkInputText supplies the settings of the input and resultInputText
 * takes the text back, with m_newName carrying it from step to step.
 */
namespace mainMode;

/// <summary>The server may want another name for a character.</summary>
public sealed partial class ModeCharaSel2
{
    private const int NameInput = 529, LongestName = 8;

    /// <summary>What the player has typed; at first the old name.</summary>
    private string m_newName = "";

    /// <summary>
    /// True once for each OpenNameInput, because the mode moves on to CHANGE_NAME at once.
    /// </summary>
    public bool checkInputText(ImeParam imeParam)
    {
        if (m_mode != CHRSEL_MODE.ASK_NAME)
        {
            return false;
        }
        ChangeMode(CHRSEL_MODE.CHANGE_NAME);
        imeParam.initParam(NameInput, param: 0, LongestName, isCheckMaxLengthTypeHankaku: false, ImeParam.DISPLAY_MODE_ANY,
            ImeParam.INPUT_MODE_DEFAULT, m_newName, Texts.MES_INDEX_SP_30173, multiLine: false, forceSubmit: false);
        imeParam.m_isName = true;
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (id != NameInput || m_mode != CHRSEL_MODE.CHANGE_NAME)
        {
            return;
        }
        // Ordinary and full-width spaces both go, so a text of nothing but spaces counts as empty
        // and leads back to the selection.
        m_newName = text.Replace(" ", "").Replace("\u3000", "");
        if (result && m_newName.Length > 0)
        {
            // ChatText.Name serves the question alone; SendName sends m_newName as it is.
            string question = Texts.SELECT_RENAME_CONFIRM.Replace("<NAME>", ChatText.Name(m_newName));
            OpenQuestion(CHRSEL_MODE.NAME_CONFIRM, question, Texts.MES_INDEX_DRAWLIB_03001, Texts.MES_INDEX_DRAWLIB_03002);
        }
        else
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    private void AskForName()
    {
        m_newName = Selected is { } one ? one.m_needChangeName != 0 ? one.m_oldName : one.m_name : "";
        OpenQuestion(CHRSEL_MODE.NAME_WARNING, Texts.SELECT_RENAME_WARNING, Texts.MAKE_NEXT, Texts.HINT_BACK);
    }

    private void SendName()
    {
        Await(CHRSEL_MODE.NAME_SENT);
        Requests.clientCharacterChangeNameRequest(Selected?.m_characterId ?? 0, m_newName);
    }

    private void OpenNameInput() => ChangeMode(CHRSEL_MODE.ASK_NAME);
}
