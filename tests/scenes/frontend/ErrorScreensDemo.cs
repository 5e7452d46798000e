/*
 * Takes the player out of the world in three ways within one session: by staying idle, by a server
 * that refuses entry, and by cut sockets. Each act starts from the screen that the one before left
 * open.
 */
using Scenes.Play;
using Wire;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>What takes the player out of the world, and how the game says so.</summary>
public sealed class ErrorScreensDemo : PlayDemo
{
    private const int Absence = 2000;

    private static bool Asks => Playthrough.Find<Dialog_Base>() is not null;

    protected override void Steps()
    {
        Act("away for too long", () =>
        {
            Play.Game.setKeyTimeOutLength(Absence);
            Play.Until(static () => Playthrough.Find<OtherModeMessage>() is not null);
            Play.Run(0.5);
        });
        Act("maintenance", () =>
        {
            // Set before the key press, because Return starts the connection that is to be
            // refused.
            Play.World.Faults.GameServerRefusal = FrontServerCodes.REASON_MAINTENANCE;
            Play.Press(KeyCode.Return);
            Play.Until(static () => Asks);
            Play.Run(0.5);
        });
        Act("the line is cut", () =>
        {
            // The refusal is lifted first, or EnterAgain could not reach the world whose sockets
            // are dropped next.
            Play.World.Faults.GameServerRefusal = null;
            Play.Press(KeyCode.Return);
            Play.EnterAgain();
            Play.World.Faults.DropSockets();
            Play.Until(static () => Asks);
            Play.Run(0.5);
        });
    }
}
