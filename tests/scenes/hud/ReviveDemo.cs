/*
 * Walks through the dialogs between a character's fall and its revival. The fall, the empty purse
 * and the revival happen on the server, while Open brings up dialog types directly on the client.
 * The order matters, since each answer is clicked on the dialog that the step before has left
 * open.
 */
using mainMode;
using Scenes.Play;
using yxMobile;

namespace Scenes.Hud;

/// <summary>What a fallen player sees.</summary>
public sealed class ReviveDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("fallen", () => Play.Fall());
        Act("asked", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.4);
        });
        Act("both ways", () =>
        {
            Play.Press(KeyCode.Backspace);
            Play.Run(0.2);
            Open(ModeGameMain.REVIVE_DIALOG_TYPE.NORMAL);
        });
        Act("for points", () =>
        {
            Play.Click(FieldSamples.Answer(1));
            Play.Run(0.5);
        });
        Act("without points", () =>
        {
            // The purse is emptied after the dialog has opened, so the refusal has to come at the
            // moment of the answer.
            Play.OnServer(static me => me.Belongings.Points.Kx = 0);
            Play.Click(FieldSamples.Answer(0));
            Play.Until(static () => Playthrough.Find<ReviveDlg_PointErr>() is not null);
            Play.Run(0.5);
        });
        Act("buying points", () => Open(ModeGameMain.REVIVE_DIALOG_TYPE.POINT_BUY));
        Act("waiting for them", () => Open(ModeGameMain.REVIVE_DIALOG_TYPE.POINT_RECV));
        Act("helped up", () =>
        {
            // Help comes from the server while a dialog is still open, so the client has to close
            // it without any key or click.
            Play.OnServer(static me => Server.Revival.OnTheSpot(me, percent: 30));
            Play.Run(1.5);
        });
        // Asks for the base type, so that any of the revive dialogs still open would count.
        Check("nothing of it is left", static () => Playthrough.Find<ReviveDlg_Base>() is null);
    }

    private void Open(ModeGameMain.REVIVE_DIALOG_TYPE type)
    {
        MainGame.openReviveDialog(type);
        Play.Run(0.5);
    }
}
