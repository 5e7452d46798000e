/*
 * Sets out the calls for two sorts of balloon on a character's board: one for chat, and those for
 * emotions, which are told apart by their id. The bodies here hand over to NotBuilt.Yet and share
 * no state.
 */
namespace gameMainParts;

/// <summary>The board over a character's head: name, bars, balloons.</summary>
public sealed partial class CharacterNameBB
{
    public void StartChatBalloon(string name, Colour nameColor, string guildName, Colour guildNameColor, string text, Colour textColor, Colour bgColor,
        bool bFlip, string platformViewId) => NotBuilt.Yet();

    public void SetEnableChatBalloon(bool enable) => NotBuilt.Yet();

    public void SetChatBalloonOffsetY(float ofsY) => NotBuilt.Yet();

    public float GetChatBalloonHeight() => NotBuilt.Yet<float>();

    public void SetEmotionBalloon(int emotionId) => NotBuilt.Yet();

    public void ClearEmotionBalloon(int emotionId) => NotBuilt.Yet();

    public void SetEmotionBalloonOffsetY(int emotionId, float ofsY) => NotBuilt.Yet();
}
