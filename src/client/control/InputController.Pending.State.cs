/*
 * Passes a cancelled NPC event and the escape button's switch to NotBuilt.Yet.
 */
namespace gameMainParts;

public partial class InputController
{
    public void onCanceledNpcEvent() => NotBuilt.Yet();

    public void SetActiveEscapeButton(bool show) => NotBuilt.Yet();
}
