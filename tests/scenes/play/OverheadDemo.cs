using gameMainParts;
using Server;

namespace Scenes.Play;

/// <summary>What shows over the heads, and what the own character does when the player asks for an emotion.</summary>
public sealed class OverheadDemo : PlayDemo
{
    private const int Heart = 4, Sit = 24, Gesture = 35;

    protected override void Steps()
    {
        Act("a feeling", () =>
        {
            Play.Emote(Heart);
            Play.Until(() => Play.OwnEmotion == CDrawPopEmotion.EMOTION_HEART);
            Play.Run(0.5);
        });
        Act("over a speech", () =>
        {
            Play.OnServer(static me => Speech.Say(me, new(ChatKind.Near, "Good morning!")));
            Play.Until(() => Balloons.findBalloon(Being.Players, Play.Game.m_myCharacterId) is not null);
            Play.Run(0.5);
        });
        Act("a gesture", () =>
        {
            Play.Run(10);
            Play.Emote(Gesture);
            Play.Run(0.6);
        });
        Act("sits and is healed", () =>
        {
            Play.Emote(Sit);
            Play.Run(4);
            Play.OnServer(static me => me.Mend(25));
            Play.Until(static () => Playthrough.FloatingNumber is not null);
            Play.Run(0.3);
        });
    }
}
