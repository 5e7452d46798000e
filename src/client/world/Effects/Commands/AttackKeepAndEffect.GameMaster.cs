namespace gameMainParts;

/// <summary>The action commands of game masters and developers.</summary>
public sealed partial class AttackKeepAndEffect
{
    private static bool IsGameMasterTool(int group) => group is 0x101001
        or 0x20100200 or 0x20100500 or 0x20100501 or 0x20100600 or 0x20100710 or 0x20100B00 or 0x20100C00 or 0x20100E00 or 0x20100F00 or 0x20103000
        or 0x20110200 or 0x20110300 or 0x20110400 or 0x20110420 or 0x20110421 or 0x20110430 or 0x20110500 or 0x20110600 or 0x20110700 or 0x20110701
        or 0x20110800 or 0x20110900 or 0x20110A00 or 0x20110B00 or 0x20110C00 or 0x20110D00 or 0x20110D01 or 0x20110E00 or 0x20110F00
        or 0x20111000 or 0x20111100 or 0x20111200 or 0x20111300 or 0x20111401
        or 0x20200001 or 0x20200011 or 0x20200102 or 0x20500000 or 0x20510000 or 0x20510050 or 0x20510051 or 0x20510052;

    /// <returns>True when the command goes on to the server.</returns>
    private bool NotifyGameMasterTool(int group, int actionId, int actionParam) => NotBuilt.Yet<bool>();

    private void SetMenuLevelFromText(int actionId, string exParam) => NotBuilt.Yet();

    private void OpenDialogTester(string exParam) => NotBuilt.Yet();
}
