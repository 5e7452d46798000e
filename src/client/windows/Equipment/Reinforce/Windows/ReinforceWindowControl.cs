namespace yxMobile;

public sealed partial class ReinforceWindowControl(WindowFrame window) : ForgeWindowControl(window)
{
    public enum Mode { REINFORCE_EQUIP, REINFORCE_DRESS_UP, BREAK_LIMIT, REFINE, REFINE_DRESS_UP }

    public enum State { kSelectBase, kExpTableRequest, kSelectMaterial, kReinforceCommandRequest, kSelectLimitBreakMaterial }

    public ItemDataSet? selectedItem => NotBuilt.Yet<ItemDataSet?>();

    public static ReinforceWindowControl? CreateWindow() => NotBuilt.Yet<ReinforceWindowControl?>();

    public void Init(CReinforceWindow.Param param, Mode mode) => NotBuilt.Yet();

    public void SwitchActiveView(State state) => NotBuilt.Yet();

    public void ReinforceCommandResult(BinaryAdapter body) => NotBuilt.Yet();
}
