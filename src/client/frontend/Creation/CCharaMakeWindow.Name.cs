/*
 * Gets the name from text input or from the list of random names. OnClickInputName only raises a
 * flag; checkInputText takes it down and fills in the request, and resultInputText receives the
 * text. Both sources end in SetName, which keeps the name and the Next button in step.
 */
namespace yxMobile;

/// <summary>The new character's name.</summary>
public sealed partial class CCharaMakeWindow
{
    public const int CREATENAME_INPUT_TEXT_ID = 528;
    private const int NAME_TEXT_MAX = 8;

    private bool m_requestInputKey;

    public void OnClickInputName() => m_requestInputKey = true;

    public bool checkInputText(ImeParam imeParam)
    {
        if (!m_requestInputKey)
        {
            return false;
        }
        m_requestInputKey = false;
        imeParam.initParam(CREATENAME_INPUT_TEXT_ID, param: 0, NAME_TEXT_MAX, isCheckMaxLengthTypeHankaku: false, ImeParam.DISPLAY_MODE_ANY,
            ImeParam.INPUT_MODE_DEFAULT, inputName, Texts.MES_INDEX_SP_30173, multiLine: false, forceSubmit: false);
        imeParam.m_isName = true;
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (result && id == CREATENAME_INPUT_TEXT_ID)
        {
            // A refused word gives an empty name, which turns Next off. Plain and full-width
            // spaces are dropped, so "A b" becomes "Ab".
            SetName(SwitchNativeUtil.CheckProfanityWords(text) ? "" : text.Replace(" ", "").Replace("\u3000", ""));
            charaMakeControl?.GoOnFromName();
        }
    }

    private void TakeRandomName() => SetName(Game.m_temptaleNameList.getRandomName(BootOption.getAppliLanguage(), ValueOf(MCID_SEX)));

    private void SetName(string name)
    {
        inputName = name;
        charaMakeControl?.setName(name);
        charaMakeControl?.enableNextButton = name.Length > 0;
    }
}
