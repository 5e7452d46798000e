namespace yxMobile;

public sealed partial class RefineWindowControl(WindowFrame window) : ForgeWindowControl(window)
{
    public enum State { kSelectBase, kExpTableRequest, kSelectMaterial, kRefineCommandRequest }

    public static RefineWindowControl? CreateWindow() => NotBuilt.Yet<RefineWindowControl?>();

    public void Init(ReinforceWindowControl.Mode mode) => NotBuilt.Yet();

    public void SwitchActiveView(State state) => NotBuilt.Yet();

    public void RefineCommandResult(int result) => NotBuilt.Yet();
}
