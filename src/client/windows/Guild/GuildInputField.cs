namespace yxMobile;

/// <summary>A field for a guild's name or its introduction. It knows how long each may be.</summary>
public sealed class GuildInputField
{
    public const int GUILD_NAME_CHARACTER_LIMIT = 20, GUILD_INTRODUCTION_CHARACTER_LIMIT = 512, GUILD_CHARACTER_LF_MAX = 20;

    private readonly GuildInputType m_guildInputType;
    private readonly ZQUIInput m_input;

    /// <param name="lines">More than one for an introduction, which then scrolls inside its field to where the player writes.</param>
    public GuildInputField(Flow flow, string name, string hint, GuildInputType type, int lines = 1)
    {
        m_guildInputType = type;
        m_input = (ZQUIInput)flow.TextField(name, hint, limit: 2 * GUILD_INTRODUCTION_CHARACTER_LIMIT);
        m_input.PlaceHolder!.UseCodes = false; // it may be the guild's name
        m_input.OnSubmit.Add(OnSubmit);
        if (lines > 1)
        {
            m_input.Lined(lines);
        }
    }

    public enum GuildInputType
    {
        GuildName, GuildIntroduction
    }

    /// <summary>What <see cref="checktInputText"/> answers.</summary>
    public enum Check
    {
        Empty, TooLong, Good
    }

    /// <summary>A name never has line breaks.</summary>
    public string inputText
    {
        get => m_guildInputType == GuildInputType.GuildName ? WithoutBreaks(m_input.Value) : m_input.Value;
        set => m_input.Value = value;
    }

    public string placeHolder
    {
        set => m_input.placeHolder = value;
    }

    /// <summary>Full-width characters count twice.</summary>
    public static int getStringCharacterNum(string text) => Utilzq3d.countTextLengthForInputText(text);

    public static int CountChar(string s, char c) => s.AsSpan().Count(c);

    public void resetInputText() => m_input.Value = "";

    public Check checktInputText()
    {
        string text = inputText, letters = WithoutBreaks(text);
        if (string.IsNullOrWhiteSpace(letters))
        {
            return Check.Empty;
        }

        int limit = m_guildInputType == GuildInputType.GuildName ? GUILD_NAME_CHARACTER_LIMIT : GUILD_INTRODUCTION_CHARACTER_LIMIT;
        return CountChar(text, '\n') <= GUILD_CHARACTER_LF_MAX && getStringCharacterNum(letters) <= limit ? Check.Good : Check.TooLong;
    }

    public void TextClick() => m_input.IsSelected = true;

    private static string WithoutBreaks(string text) => text.Replace("\n", "");

    private void OnSubmit()
    {
        if (m_guildInputType == GuildInputType.GuildName)
        {
            m_input.Value = WithoutBreaks(m_input.Value);
        }
    }
}
