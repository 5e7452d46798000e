namespace util;

/// <summary>What someone wants to have typed.</summary>
public sealed class ImeParam
{
    public const int DISPLAY_MODE_ANY = 0;
    public const int DISPLAY_MODE_PASSWORD = 1;

    public const int INPUT_MODE_DEFAULT = 0;
    public const int INPUT_MODE_ASCII_CAPABLE = 1;
    public const int INPUT_MODE_NUMBERS_AND_PUNCTUATION = 2;
    public const int INPUT_MODE_URL = 3;
    public const int INPUT_MODE_NUMBER_PAD = 4;
    public const int INPUT_MODE_PHONE_PAD = 5;
    public const int INPUT_MODE_NAME_PHONE_PAD = 6;
    public const int INPUT_MODE_EMAIL_ADDRESS = 7;
    public const int INPUT_MODE_KANA = INPUT_MODE_DEFAULT;
    public const int INPUT_MODE_NUMBER = INPUT_MODE_DEFAULT;
    public const int INPUT_MODE_ALPHA = INPUT_MODE_DEFAULT;

    private const int UsualLength = 32;

    /// <summary>Comes back with the text, so that each asker knows its own.</summary>
    public int m_id;
    public int m_param;
    public int m_maxLength = UsualLength;

    /// <summary>The length counts half-width units; else characters.</summary>
    public bool m_isCheckMaxLengthTypeHankaku;

    public int m_displayMode;
    public int m_inputMode;
    public string m_initText = "";
    public string m_placeHolderText = "";
    public bool m_multiLine;
    public bool m_forceSubmit;

    /// <summary>It takes only letters that the game can draw. Set it after <see cref="initParam"/>.</summary>
    public bool m_isName;

    public void initParam(int id, int param, int maxLength, bool isCheckMaxLengthTypeHankaku, int displayMode, int inputMode,
        string? initText, string? placeHolderText, bool multiLine, bool forceSubmit)
    {
        (m_id, m_param, m_maxLength, m_isCheckMaxLengthTypeHankaku) = (id, param, maxLength, isCheckMaxLengthTypeHankaku);
        (m_displayMode, m_inputMode, m_multiLine, m_forceSubmit) = (displayMode, inputMode, multiLine, forceSubmit);
        (m_initText, m_placeHolderText, m_isName) = (initText ?? "", placeHolderText ?? "", false);
    }

    /// <summary>The free value stays for whoever still reads it.</summary>
    public void cleanup() => initParam(0, m_param, UsualLength, false, DISPLAY_MODE_ANY, INPUT_MODE_DEFAULT, "", "", false, false);

    public bool isSecure() => m_displayMode == DISPLAY_MODE_PASSWORD;

    public int getKeyboardType() => m_inputMode;
}
