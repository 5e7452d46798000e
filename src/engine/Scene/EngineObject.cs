namespace Engine;

/// <summary>What can be destroyed by hand: nodes, components, meshes, textures, materials, clips.</summary>
/// <remarks>A destroyed object stays in memory as long as someone refers to it. Ask <see cref="LiveTest.Live{T}"/>.</remarks>
public abstract class EngineObject
{
    private static int s_lastId;

    public virtual string Name { get; set; } = "";

    /// <summary>Never used twice in one run. Assets are also made on worker threads.</summary>
    public int Id { get; private set; } = Interlocked.Increment(ref s_lastId);

    public bool IsDestroyed { get; private set; }

    /// <summary>True from <see cref="Scene.Destroy"/> on; layouts leave such children out.</summary>
    public bool IsDoomed { get; internal set; }

    private protected void TakeNewId() => Id = Interlocked.Increment(ref s_lastId);

    internal void DestroyNow()
    {
        if (!IsDestroyed)
        {
            BeforeDestruction();
            IsDestroyed = true;
            Release();
        }
    }

    /// <summary>Runs while the object still counts as alive.</summary>
    private protected virtual void BeforeDestruction()
    {
    }

    /// <summary>Lets go of what the object holds outside managed memory. Main thread.</summary>
    protected virtual void Release()
    {
    }

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}
