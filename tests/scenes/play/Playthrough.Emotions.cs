using gameMainParts;
using yxMobile;

namespace Scenes.Play;

/// <summary>Emotions, and what shows over the own character.</summary>
public sealed partial class Playthrough
{
    /// <summary>Any number that floats over a character now.</summary>
    public static NumberEffect? FloatingNumber => Scene.Roots.Select(static root => root.GetBelow<NumberEffect>()).FirstOrDefault(static one => one is not null);

    /// <summary>The icon over the own character; -1 for none.</summary>
    public int OwnEmotion => Emotions.getEmotionOne(GameDataSet.OBJECT_GROUP_PC, Game.m_myCharacterId);

    /// <summary>Gives the command that a shortcut with this emotion gives.</summary>
    public void Emote(int action) => Requests
        .clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.Emotions, action, actionParam: 0, actionName: "");
}
