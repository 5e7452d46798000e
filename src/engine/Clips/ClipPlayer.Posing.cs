namespace Engine;

/// <summary>The work of each frame: times go on, events fire, and the bones of whoever is seen are posed.</summary>
public sealed partial class ClipPlayer
{
    private static readonly List<ClipPlayer> s_on = [];

    private ClipPose _pose = new();
    private List<Renderer> _renderers = [];

    /// <summary>Something new plays: pose once even if nobody sees it, so that it is not seen in an old pose when it comes into view.</summary>
    private bool _mustPose;

    static ClipPlayer() => FrameLoop.On(FrameStage.Clips, AdvanceAll);

    private bool IsSeen
    {
        get
        {
            foreach (Renderer renderer in _renderers)
            {
                if (renderer.IsSeen)
                {
                    return true;
                }
            }
            return _renderers.Count == 0;
        }
    }

    /// <summary>Poses the bones now, for the times and weights as they are.</summary>
    public void Sample()
    {
        ClipState? heaviest = null;
        foreach (ClipState state in _started)
        {
            if (state is { Playing: true, Weight: > 0 })
            {
                state.Binding ??= new(state.Clip, Node, _pose);
                if (state.Clip.Motion is { } motion)
                {
                    _pose.Add(motion, state.Binding, state.Phase, state.Weight);
                }
                heaviest = heaviest is null || state.Weight > heaviest.Weight ? state : heaviest;
            }
        }
        _pose.Apply();
        heaviest?.Binding!.SetValues(heaviest.Phase); // single values are not mixed
    }

    private static void AdvanceAll()
    {
        // An event may turn players on and off.
        for (int i = s_on.Count - 1; i >= 0; i = Math.Min(i, s_on.Count) - 1)
        {
            ClipPlayer player = s_on[i];
            try
            {
                player.Advance(FrameTime.Delta);
            }
            catch (Exception e)
            {
                Log.Exception($"{player}, clips", e);
            }
        }
    }

    private void Advance(float seconds)
    {
        bool plays = false;
        for (int i = 0; i < _started.Count; i++)
        {
            if (_started[i].Playing)
            {
                plays = true;
                _started[i].Advance(seconds);
            }
        }
        if (plays && (AlwaysRun || _mustPose || IsSeen))
        {
            _mustPose = false;
            Sample();
        }
        foreach (ClipState state in _started)
        {
            if (state.IsOver)
            {
                state.Stop();
            }
        }
        _started.RemoveAll(static state => !state.Playing);
    }

    private void Prepare(ClipState state)
    {
        if (!_started.Contains(state))
        {
            _started.Add(state);
        }
        _mustPose = true;
        if (state.Binding?.IsWhole == false)
        {
            state.Binding = null;
        }
        _renderers.Clear();
        Node.CollectBelow(_renderers, inactiveToo: true);
    }
}
