/*
 * Opens the talk editor on a villager, types a line, and has it spoken in the ordinary talk
 * dialog. The villager is picked on the server, but must exist on the client before it can be
 * selected. The editor opens through an action request to the server, not through a menu.
 */
using gameMainParts;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Records;

/// <summary>A talk is written and tried on somebody.</summary>
public sealed class DeveloperTalkDemo : PlayDemo
{
    private static DevelopTalkControl View => Playthrough.Find<DevelopTalkControl>()!;

    protected override void Steps()
    {
        Act("the buttons", () =>
        {
            Villager keeper = Play.OnServer(static me => me.Zone.All.OfType<Villager>().First(static one => one.Key == "keeper"));
            // Standing 70 units away brings the keeper into the client's world. Its transform
            // appears later, and only then is it selected.
            Play.JumpTo(keeper.Position + new Vector3(0, 0, -70), 0);
            Play.Until(() => Play.Objects.getChara(Being.People, keeper.Id)?.getTransform() is not null);
            Play.Objects.setSelect(Being.People, keeper.Id, userSelect: true);
            Requests.clientActionCommandNotify(Play.Game.m_myPos, Play.Game.getJumpCounter(),
                ActionGroup.DeveloperTalk, 0, 0, "");
            Play.Until(() => Play.Game.m_developTalkWindow.isOpenLayer());
            Play.Run(0.5);
        });
        Act("writing", () =>
        {
            Click("Edit");
            RawInput.InjectText("Good evening.@pDo you hear the lamp?");
            Play.Run(0.3);
        });
        Act("spoken", () =>
        {
            Click("Submit");
            Play.Run(1.5);
        });
        // A missing dialog gives null, which is not true, so the check fails instead of throwing.
        Check("somebody speaks", static () => Playthrough.Find<Dialog_NPCTalk>()?.GetNowControlText().StartsWith("@m[", StringComparison.Ordinal) == true);
        Act("closed", () =>
        {
            Click("Close");
            Play.Run(0.5);
        });
        Check("all is gone", () => Playthrough.Find<Dialog_NPCTalk>() is null && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
    }

    /// <summary>
    /// Runs the button's handler directly, without a pointer, so it works wherever the button lies.
    /// </summary>
    private void Click(string name)
    {
        View.Node.FindBelow(name)!.Get<Button>()!.OnClick.Run();
        Play.Run(0.4);
    }
}
