/*
 * Turns the action ids of game master commands into an input prompt, a server request or a window.
 * notifyAddGMItem makes the choice: ids that need a value start a prompt, and windows that would
 * belong to a person in the world are opened with NoNpc. Action 3 has a second half, as its prompt
 * carries the id Ask, which notifyVendorTest accepts with the vendor number as its parameter.
 * Consumed reports that a command was dealt with here, Passes that it was not.
 */
namespace gameMainParts;

/// <summary>The commands that give a game master items and values, and open windows without their person.</summary>
public sealed partial class AttackKeepAndEffect
{
    private static bool notifyAddGMItem(int actionId, int actionParam)
    {
        const int guidance = 1000;
        switch (actionId)
        {
            case 1:
                return AskForServer(48, "アイテムソースＩＤ");
            case 2:
                return AskForMoney(64, "所持するコルブ");
            case 257:
                return AskForMoney(65, "所持無償コルブ");
            case 258:
                return AskForMoney(66, "所持有償コルブ");
            // Without the developer permission the guard fails and 3 drops to the default, so it
            // returns Passes like an unknown id.
            case 3 when Game.isMyPermissionDev:
                Prompt.start(0x20100501, Ask, "ベンダーID");
                break;
            case 5:
                return AskForServer(96, "セル座標(xxyy)");
            case 6:
                return AskForServer(21, "レベル");
            case 7:
                return AskForServer(144);
            case 9:
                return AskForServer(148);
            case 20:
                return AskForServer(97);
            case 11:
                return AskForServer(53, "DEBUG_GROUP_ID");
            case 12:
                return AskForServer(49, "RELEASE_DATE");
            case 13:
                return AskForServer(50, "1を入力すると削除します");
            case 54:
                return AskForServer(54, "1を入力すると削除します");
            case 55:
                return AskForServer(52, "(UGC対応)1を入力すると削除します");
            // These ids are handed on unchanged, where 5 becomes 96 and 257 becomes 65.
            case 0x3000 or 0x3001 or 0x3002:
                return AskForServer(actionId);
            case 8:
                Game.openSuccessionSkillWindow(NoNpc, eventChangeMode: 0, fromOtherOpen: true);
                break;
            case 10:
                Later(() => Game.openInnWindow(NoNpc, innType: 0));
                break;
            case 21:
                Later(() => Game.openStorageWindow(NoNpc, param: 1));
                break;
            case 22:
                Later(static () => Requests.clientSingleImageNaviRequest(guidance));
                break;
            case 23:
                Later(() => Game.openPostWindow(NoNpc, param: 0));
                break;
            case 214:
                // Parameter 0 turns the delete button on and any other value turns it off. Without
                // the permission nothing changes, yet the command still counts as consumed.
                if (Game.isMyPermissionDev)
                {
                    Game.m_gmItemDeleteButton = actionParam == 0;
                }
                break;
            // These ids do nothing but are still consumed. Left to the default they would return
            // Passes.
            case 4 or (>= 14 and <= 19):
                break;
            default:
                return Passes;
        }
        return Consumed;
    }

    /// <summary>The amount may be larger than a signed number holds.</summary>
    private static bool AskForMoney(int action, string hint)
    {
        // The method returns once the prompt has started, so Consumed says nothing about whether
        // an amount was entered.
        Prompt.start(ActionGroup.ServerCommand, action, hexMode: false, hint, multiLine: false, forceSubmit: false, sendActEx: false, uintMode: true);
        return Consumed;
    }

    private static bool notifyVendorTest(int actionId, int actionParam)
    {
        const int testMode = 6;
        // The permission is tested again here, apart from the test that guarded the prompt,
        // because this method can be reached with any action id and parameter.
        if (actionId != Ask || !Game.isMyPermissionDev)
        {
            return Passes;
        }
        Later(() => Game.m_vendorWindow.requestVendor(isPayVendor: false, vendorId: actionParam, Game.m_nowTargetId, itemSelectMode: 0, testMode, openItemId: 0));
        return Consumed;
    }
}
