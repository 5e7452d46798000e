namespace zq3d;

/// <summary>Has work to do between a model's motions being ready and the model being finished.</summary>
public interface IModelLoadObserver
{
    /// <summary>Once, when the motions are ready.</summary>
    void modelLoadNotifyProcess_First();

    /// <returns>True while there is more to do.</returns>
    bool modelLoadNotifyProcess();
}
