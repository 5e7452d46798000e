namespace mainMode;

/// <summary>The server may want another name for a character.</summary>
public sealed partial class ModeCharaSel2
{
    private const int NameInput = 529, LongestName = 8, MES_INDEX_ENTER_NAME = 1883;

    private bool m_requestInputKey;

    public bool checkInputText(ImeParam imeParam)
    {
        if (!m_requestInputKey)
        {
            return false;
        }
        m_requestInputKey = false;
        imeParam.initParam(NameInput, 0, LongestName, false, ImeParam.DISPLAY_MODE_ANY, ImeParam.INPUT_MODE_DEFAULT, Selected?.m_oldName, Util.getGameMessage(MES_INDEX_ENTER_NAME), false, false);
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (id != NameInput || m_mode != CHRSEL_MODE.CHANGE_NAME)
        {
            return;
        }
        string name = text.Replace(" ", "").Replace("\u3000", "");
        if (result && name.Length > 0 && Selected is { } character)
        {
            m_sm.clientCharacterChangeNameRequest(character.m_characterId, name);
        }
        else
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    private void AskForName()
    {
        m_requestInputKey = true;
        ChangeMode(CHRSEL_MODE.CHANGE_NAME);
    }
}
