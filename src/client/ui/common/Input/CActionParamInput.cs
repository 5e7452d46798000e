/*
 * Holds one question for the player and turns the answer into a command or a callback. The start
 * methods only store a Prompt; checkInputText describes it to the side that shows the input, and
 * resultInputText takes the answer, clears the prompt and passes the text on. Send then picks the
 * form of the command from the prompt's flags. A new start replaces a waiting prompt, and the
 * callback of the old one is not called.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Asks for the value of an action, in the world only, and sends it. One prompt at a time.</summary>
public sealed class CActionParamInput : IInputTextObserver
{
    private const int PromptId = 20110;
    /// <summary>
    /// The shortest limit just holds the lowest int, "-2147483648", with its sign. The largest
    /// ulong has 20 digits.
    /// </summary>
    private const int LinesLength = 1024, UnsignedLength = 21, NumberLength = 11;

    private Prompt? _prompt;

    public delegate void OnInputTextDelegate(bool result, string text);

    /// <summary>
    /// An answer that comes after this finds no prompt and is ignored.
    /// </summary>
    public void cleanup() => _prompt = null;

    public void start(int actionGroupId, int actionId, string placeHolderText) => start(actionGroupId, actionId, false, placeHolderText);

    public void start(int actionGroupId, int actionId, bool hexMode, string placeHolderText) =>
        start(actionGroupId, actionId, hexMode, placeHolderText, false, false, false, false);

    /// <summary>The text goes to the callback instead of a server.</summary>
    public void start(bool multiline, string placeHolderText, OnInputTextDelegate callback) =>
        _prompt = new(0, 0, false, placeHolderText, multiline, false, false, false, callback);

    /// <param name="hexMode">The number is written with the digits 0 to F.</param>
    /// <param name="sendActEx">Sends the text itself.</param>
    /// <param name="uintMode">Sends a number that may be twice as large.</param>
    public void start(int actionGroupId, int actionId, bool hexMode, string placeHolderText, bool multiLine, bool forceSubmit, bool sendActEx, bool uintMode) =>
        _prompt = new(actionGroupId, actionId, hexMode, placeHolderText, multiLine, forceSubmit, sendActEx, uintMode, null);

    /// <summary>
    /// The prompt is only read here, so it keeps waiting until it is answered, replaced or cleaned
    /// up, also while the game is in another mode.
    /// </summary>
    public bool checkInputText(ImeParam imeParam)
    {
        if (_prompt is not { } prompt || Game.m_nowGameMode != GameDataSet.GAMEMODE.MAIN)
        {
            return false;
        }
        // Several lines win over the unsigned length. Any other prompt of one line gets 11
        // characters, with a callback too.
        int length = prompt.MultiLine ? LinesLength : prompt.IsUnsigned ? UnsignedLength : NumberLength;
        imeParam.initParam(PromptId, 0, length, false, ImeParam.DISPLAY_MODE_ANY, ImeParam.INPUT_MODE_DEFAULT, "", prompt.Hint,
            prompt.MultiLine, prompt.ForceSubmit);
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (id != PromptId || _prompt is not { } prompt)
        {
            return;
        }
        // Cleared before the callback runs: it may start the next prompt, which would be lost if
        // this came afterwards. Giving up ends the prompt as well, without a word to the callback.
        _prompt = null;
        if (!result)
        {
            return;
        }
        if (prompt.Answered is not null)
        {
            prompt.Answered(true, text);
        }
        else
        {
            Send(Game, Requests, prompt, text);
        }
    }

    private static void Send(GameDataSet game, SendMessage send, Prompt prompt, string text)
    {
        // Hexadecimal digits are read without a sign or "0x", so "FF" is 255 and "FFFFFFFF" is -1
        // as an int. Decimal numbers may begin with a sign.
        NumberStyles digits = prompt.IsHex ? NumberStyles.AllowHexSpecifier : NumberStyles.AllowLeadingSign;
        (int pitch, int turn) = game.CameraAngles;
        // Text goes before numbers. When it is empty, an unsigned prompt sends 0 instead, and any
        // other text prompt sends nothing.
        if (prompt.SendsText && text.Length > 0)
        {
            // Escaping keeps the text in one parameter: "a&b" becomes "a%26b".
            string extra = "action_param_string=" + Uri.EscapeDataString(text.Replace("\r", ""));
            send.clientActionCommandExNotify(game.m_myPos, game.getJumpCounter(), prompt.Group, prompt.Action, 0, 0, 0, 0,
                game.m_nowTargetGroup, game.m_nowTargetId, pitch, turn, extra, "");
        }
        else if (prompt.IsUnsigned)
        {
            // The bits are kept when the number is too large for a long, so 18446744073709551615
            // travels as -1. What cannot be read counts as 0.
            long number = ulong.TryParse(text, digits, CultureInfo.InvariantCulture, out ulong read) ? unchecked((long)read) : 0;
            send.clientActionCommandExNotify(game.m_myPos, game.getJumpCounter(), prompt.Group, prompt.Action, 0, 0, 0, number,
                game.m_nowTargetGroup, game.m_nowTargetId, pitch, turn, "", "");
        }
        else if (!prompt.SendsText)
        {
            // An empty, unreadable or too large number, such as 3000000000, becomes 0, and the
            // command is sent all the same.
            int number = int.TryParse(text, digits, CultureInfo.InvariantCulture, out int read) ? read : 0;
            send.clientActionCommandNotify(game.m_myPos, game.getJumpCounter(), prompt.Group, prompt.Action, number, "");
        }
    }

    private sealed record Prompt(int Group, int Action, bool IsHex, string Hint, bool MultiLine, bool ForceSubmit, bool SendsText,
        bool IsUnsigned, OnInputTextDelegate? Answered);
}
