namespace yxMobile;

public abstract class ForgeWindowControl(WindowFrame window) : WindowView(window), ISortState
{
    public virtual void SaveStateSort() => NotBuilt.Yet();

    public virtual void LoadStateSort() => NotBuilt.Yet();

    public void SetBackButtonCallback(Action callback) => NotBuilt.Yet();

    public void SetCloseButtonCallback(Action callback) => NotBuilt.Yet();

    public void SetReinforceBonusTable(int[] table) => NotBuilt.Yet();
}
