using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Motions;

/// <summary>
/// How far each bone stands from the bind pose at one moment, in degrees. Figures look along z with their right hand at +x. What is asked
/// for twice adds up, so that breath goes on below a blow.
/// </summary>
public sealed class Pose
{
    private readonly Dictionary<string, Vector3> _turns = [], _moves = [], _sizes = [];
    private readonly Dictionary<string, Quaternion> _set = [];

    public IEnumerable<string> Bones => _turns.Keys.Union(_moves.Keys).Union(_sizes.Keys).Union(_set.Keys);

    /// <param name="forward">Nods, bends forward, kicks.</param>
    /// <param name="right">Looks to the right.</param>
    /// <param name="tilt">Leans to the right.</param>
    public Pose Turn(string bone, double forward, double right = 0, double tilt = 0)
    {
        _turns[bone] = _turns.GetValueOrDefault(bone) + new Vector3((float)forward, (float)right, (float)-tilt);
        return this;
    }

    /// <param name="x">Metres, to the right.</param>
    public Pose Move(string bone, double x, double y, double z = 0)
    {
        _moves[bone] = _moves.GetValueOrDefault(bone) + new Vector3((float)x, (float)y, (float)z);
        return this;
    }

    /// <param name="width">Grows to the sides: 0.1 is a tenth more.</param>
    public Pose Swell(string bone, double width, double height)
    {
        _sizes[bone] = _sizes.GetValueOrDefault(bone) + new Vector3((float)width, (float)height, (float)width);
        return this;
    }

    /// <summary>Replaces the bone's turns so far.</summary>
    public Pose Set(string bone, Quaternion turn)
    {
        _turns.Remove(bone);
        _set[bone] = turn;
        return this;
    }

    /// <summary>Goes a share of the way to another pose.</summary>
    public Pose Towards(Pose other, double share)
    {
        foreach (string bone in Bones.Union(other.Bones).ToArray())
        {
            Set(bone, Quaternion.Slerp(Turned(bone), other.Turned(bone), (float)share));
            _moves[bone] = Vector3.Lerp(Moved(bone), other.Moved(bone), (float)share);
            _sizes[bone] = Vector3.Lerp(Sized(bone), other.Sized(bone), (float)share) - Vector3.One;
        }
        return this;
    }

    public Quaternion Turned(string bone)
    {
        Vector3 t = _turns.GetValueOrDefault(bone) * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(t.Y, t.X, t.Z) * _set.GetValueOrDefault(bone, Quaternion.Identity);
    }

    public Vector3 Moved(string bone) => _moves.GetValueOrDefault(bone);
    public Vector3 Sized(string bone) => Vector3.One + _sizes.GetValueOrDefault(bone);
}

/// <summary>A motion that is drawn up as poses over time.</summary>
/// <param name="Seconds">The whole length.</param>
/// <param name="Act">Fills the pose for a time from 0 to 1.</param>
/// <param name="Loops">Its end leads into its start.</param>
/// <param name="Steps">When feet come down, from 0 to 1.</param>
public sealed record MotionSketch(string Name, double Seconds, Action<Pose, double> Act, bool Loops = false, params double[] Steps)
{
    /// <summary>The game counts the time of actions in these frames.</summary>
    public const float FrameRate = 15;

    /// <summary>
    /// The motions of one body. Each holds still what only the others move: a bone that a clip leaves out would stay as the clip before
    /// left it, and whoever had fallen would walk on lying down.
    /// </summary>
    public static IEnumerable<Motion> MakeAll(Rig rig, IEnumerable<MotionSketch> sketches)
    {
        Motion[] motions = [.. sketches.Select(sketch => sketch.Make(rig))];
        ILookup<string, MotionTrack> used = motions.SelectMany(static m => m.Tracks).ToLookup(static t => t.Key, static t => t.Value);
        Dictionary<string, Vector3> rest = rig.Nodes().All().ToDictionary(static n => n.Name, static n => n.Position);
        return motions.Select(motion => motion with
        {
            Tracks = used.ToDictionary(static bone => bone.Key, bone =>
            {
                MotionTrack? own = motion.Tracks.GetValueOrDefault(bone.Key);
                return new MotionTrack(
                    own?.Rotations ?? Still(Quaternion.Identity),
                    own?.Positions ?? (bone.Any(static t => t.Positions is not null) ? Still(rest[bone.Key]) : null),
                    own?.Scales ?? (bone.Any(static t => t.Scales is not null) ? Still(Vector3.One) : null));

                T[] Still<T>(T value) => [.. Enumerable.Repeat(value, motion.Frames)];
            }),
        });
    }

    public Motion Make(Rig rig) => Make([rig.Nodes()], FrameRate, rig.Prefix);

    /// <param name="nodes">Those that it moves, with what lies below them.</param>
    /// <param name="frameRate">Slow motions need few poses.</param>
    public Motion Make(IEnumerable<ModelNode> nodes, float frameRate = FrameRate, string prefix = "")
    {
        Dictionary<string, ModelNode> byName = nodes.SelectMany(static n => n.All()).ToDictionary(static n => n.Name);
        int frames = (int)Math.Round(Seconds * frameRate) + 1;
        Pose[] poses = [.. Enumerable.Range(0, frames).Select(i =>
        {
            var pose = new Pose();
            Act(pose, i / (frames - 1.0));
            return pose;
        })];
        return new(Name, frameRate, frames, poses.SelectMany(static p => p.Bones).Distinct().ToDictionary(b => prefix + b, b =>
        {
            Vector3 rest = byName[prefix + b].Position;
            return new MotionTrack([.. poses.Select(p => p.Turned(b))],
                poses.Any(p => p.Moved(b) != Vector3.Zero) ? [.. poses.Select(p => rest + p.Moved(b))] : null,
                poses.Any(p => p.Sized(b) != Vector3.One) ? [.. poses.Select(p => p.Sized(b))] : null);
        }));
    }
}
