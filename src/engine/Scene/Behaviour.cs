using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>A component with steps of its own in each frame. All steps run on the main thread.</summary>
public abstract class Behaviour : Component
{
    private static readonly Dictionary<Type, StepKinds> s_kinds = [];
    private static long s_lastSequence;

    private StepKinds? _kinds;

    internal StepKinds Kinds => _kinds ??= KindsOf(GetType());

    /// <summary>The steps in whose lists this stands; it may still stand there for a moment after it was turned off.</summary>
    internal StepKinds Listed { get; set; }

    internal bool HasStarted { get; set; }

    internal long Sequence { get; private set; } = ++s_lastSequence;

    /// <summary>Lower steps first; equal ones in the order of creation. Must not change.</summary>
    protected internal virtual int StepOrder => 0;

    /// <summary>Once, before the first <see cref="Frame"/>. What was opened during a frame starts before it is drawn.</summary>
    protected internal virtual void Started()
    {
    }

    protected internal virtual void Frame()
    {
    }

    /// <summary>After all routines and clips of the frame.</summary>
    protected internal virtual void LateFrame()
    {
    }

    /// <summary><see cref="FrameTime.FixedRate"/> times a second of game time.</summary>
    protected internal virtual void FixedFrame()
    {
    }

    protected internal virtual void TriggerEnter(Collider other)
    {
    }

    protected internal virtual void TriggerLeave(Collider other)
    {
    }

    /// <summary>For each camera that is about to draw this node's renderer.</summary>
    protected internal virtual void CameraWillDraw(Camera camera)
    {
    }

    /// <summary>On the node of a camera, after it has drawn.</summary>
    protected internal virtual void CameraDrew()
    {
    }

    /// <summary>Starts a routine: it runs now until its first yield, then goes on frame by frame until it ends or the node becomes inactive.</summary>
    /// <remarks>Yield null (next frame), a <see cref="Wait"/>, another routine or an iterator.</remarks>
    public Routine Run(IEnumerator steps) => Routines.Start(this, steps);

    public void Stop(Routine? routine) => routine?.Stop();

    public void StopAll() => Routines.StopAll(this);

    internal override void OnChanged()
    {
        TriggerPairs.Changed(this);
        if (IsOn)
        {
            Steps.Add(this);
        }
    }

    private protected override void OnCloned()
    {
        Sequence = ++s_lastSequence;
        Listed = StepKinds.None;
        HasStarted = false;
    }

    private static StepKinds KindsOf(Type type)
    {
        if (s_kinds.TryGetValue(type, out StepKinds kinds))
        {
            return kinds;
        }
        kinds = StepKinds.None;
        foreach (StepKinds kind in Enum.GetValues<StepKinds>())
        {
            MethodInfo? step = kind == StepKinds.None ? null : type.GetMethod(
                kind.ToString(), BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public,
                    kind == StepKinds.CameraWillDraw ? [typeof(Camera)] : []);
            if (step is not null && step.DeclaringType != typeof(Behaviour))
            {
                kinds |= kind;
            }
        }
        return s_kinds[type] = kinds;
    }
}
