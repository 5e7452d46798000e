namespace orv3DEngine;

/// <summary>A pale silhouette in the place of a character whose model is missing, damaged or slow to load.</summary>
internal sealed class FigureStandIn
{
    /// <summary>A model that loads sooner appears without a stand-in flashing up before it.</summary>
    private const double PatienceSeconds = 1.5;

    private string? _template;
    private double? _waitingSince;
    private Silhouette? _shown;

    /// <summary>Where it stands for a character that has no body at all.</summary>
    public Matrix Place { get; } = new();

    /// <summary>Begins anew, for another body or for none.</summary>
    /// <param name="template">Null for what needs no stand-in.</param>
    public void Expect(string? template)
    {
        _template = template;
        Hide();
    }

    /// <summary>For each frame in which the character cannot be drawn.</summary>
    public void Draw(Matrix pose, bool failed)
    {
        _waitingSince ??= FrameTime.Now;
        if (_template is null || (!failed && FrameTime.Now - _waitingSince < PatienceSeconds))
        {
            return;
        }
        _shown = _shown.Live() ? _shown : ZQResources.Load<Node>(_template)?.Copy().Add<Silhouette>();
        if (_shown is not null)
        {
            _shown.DrawnIn = FrameTime.Count;
            Quaternion turn = Angles.ToRotation(new(0, -ORVPlayerCharacter.calcRotate(pose), 0));
            _shown.Node.SetLocalPose(pose.getPos().m_value * new Vector3(-1, 1, 1), turn, new(pose.m_up.getLength()));
        }
    }

    public void Hide()
    {
        _waitingSince = null;
        if (_shown is not null)
        {
            Scene.DestroyNow(_shown.Node);
            _shown = null;
        }
    }

    /// <summary>Like a model, it goes when its owner stops drawing it.</summary>
    private sealed class Silhouette : Behaviour
    {
        public long DrawnIn { get; set; }

        protected override void LateFrame()
        {
            if (FrameTime.Count - DrawnIn > 1)
            {
                Scene.Destroy(Node);
            }
        }
    }
}
