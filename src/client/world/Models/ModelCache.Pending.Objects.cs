/*
 * Each member passes straight on to NotBuilt.Yet and reads or changes no state here; draw and
 * delayDeleteListProceed return what its generic form gives for int and bool.
 */
namespace orv3DEngine;

public sealed partial class ModelCache
{
    public ModelCache(string label, int max, int lifeLimit, bool useDelayDelete, bool isPoorMemory) => NotBuilt.Yet();

    public void destroy() => NotBuilt.Yet();

    public void resize(int max) => NotBuilt.Yet();

    public void shrink(int lifeLimit) => NotBuilt.Yet();

    public void update() => NotBuilt.Yet();

    public int draw(bool isShow) => NotBuilt.Yet<int>();

    public bool delayDeleteListProceed() => NotBuilt.Yet<bool>();

    public void deleteDelayListAll() => NotBuilt.Yet();
}
