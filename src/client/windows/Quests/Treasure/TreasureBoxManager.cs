namespace gameMainParts;

/// <summary>Treasure boxes in the world.</summary>
public sealed partial class TreasureBoxManager : IModeGameMainObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void requestTreasureBox(int cid, int gid, int x, int y, int z, bool item0_quest, int item1_equip, int item1_rank, bool item2_money,
        bool item3_use) => NotBuilt.Yet();
}
