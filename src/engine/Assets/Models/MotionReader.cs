using SharpGLTF.Schema2;

namespace Engine;

/// <summary>Turns an animation of a glTF file into a clip whose nodes share their times, so that a pose is found with one search.</summary>
internal static class MotionReader
{
    /// <summary>Curved tracks are sampled this often a second.</summary>
    private const float CurveRate = 30;

    /// <summary>How long before a sudden change the old value is kept, in seconds.</summary>
    private const float Jump = 1e-4f;

    /// <param name="paths">Of the nodes.</param>
    public static Clip Read(Animation source, string[] paths, AssetFile file, ModelRoom room)
    {
        AnimationChannel[] turned = [.. Channels(PropertyPath.rotation)], moved = [.. Channels(PropertyPath.translation)],
            scaled = [.. Channels(PropertyPath.scale)];
        var times = new SortedSet<float> { 0 };
        foreach (AnimationChannel channel in turned)
        {
            AddTimes(channel.GetRotationSampler(), times, room);
        }
        foreach (AnimationChannel channel in moved)
        {
            AddTimes(channel.GetTranslationSampler(), times, room);
        }
        foreach (AnimationChannel channel in scaled)
        {
            AddTimes(channel.GetScaleSampler(), times, room);
        }
        float[] all = [.. times];
        var motion = new Motion(all,
            Group(turned, paths, all, room, static c => c.GetRotationSampler(), static q => Quaternion.Normalize(ModelReader.Mirror(q)),
                static (a, b, t) => Quaternion.Slerp(a, b, t)),
            Group(moved, paths, all, room, static c => c.GetTranslationSampler(), ModelReader.Mirror, Vector3.Lerp),
            Group(scaled, paths, all, room, static c => c.GetScaleSampler(), static s => s, Vector3.Lerp));
        KeepSide(motion.Turns);
        string name = source.Name ?? $"Animation{source.LogicalIndex}";
        var clip = new Clip
        {
            Name = name,
            Length = all[^1],
            FrameRate = file.Number("frameRate", 30),
            Wrap = file.Names("loops").Contains(name) ? WrapMode.Loop : WrapMode.Once,
            Motion = motion,
        };
        clip.Events.AddRange(file.Records<ModelEvent>("events").Where(e => e.Clip == name));
        return clip;

        IEnumerable<AnimationChannel> Channels(PropertyPath path) => source.Channels.Where(c => c.TargetNode is not null && c.TargetNodePath == path);
    }

    private static void AddTimes<T>(IAnimationSampler<T> sampler, SortedSet<float> times, ModelRoom room)
    {
        if (sampler.InterpolationMode == AnimationInterpolationMode.CUBICSPLINE)
        {
            float end = sampler.GetCubicKeys().Max(static k => k.Item1);
            if (!(end < 3600))
            {
                throw new InvalidDataException("It claims to last for hours.");
            }
            room.Take<float>((int)(end * CurveRate));
            times.UnionWith(Enumerable.Range(0, (int)(end * CurveRate)).Select(static i => i / CurveRate).Append(end));
            return;
        }
        foreach ((float time, _) in sampler.GetLinearKeys())
        {
            if (!(time >= 0 && float.IsFinite(time)))
            {
                throw new InvalidDataException("It has a time that is none.");
            }
            room.Take<float>(1);
            times.Add(time);
            if (sampler.InterpolationMode == AnimationInterpolationMode.STEP && time > Jump)
            {
                times.Add(time - Jump);
            }
        }
    }

    private static Motion.Group<T> Group<T>(AnimationChannel[] channels, string[] paths, float[] times, ModelRoom room,
        Func<AnimationChannel, IAnimationSampler<T>> sampler, Func<T, T> convert, Func<T, T, float, T> mix)
        where T : unmanaged
    {
        T[] values = room.Array<T>(checked(times.Length * channels.Length));
        for (int c = 0; c < channels.Length; c++)
        {
            IAnimationSampler<T> from = sampler(channels[c]);
            if (from.InterpolationMode == AnimationInterpolationMode.CUBICSPLINE)
            {
                var curve = from.CreateCurveSampler(true);
                for (int t = 0; t < times.Length; t++)
                {
                    values[t * channels.Length + c] = convert(curve.GetPoint(times[t]));
                }
                continue;
            }
            (float Time, T Value)[] keys = [.. from.GetLinearKeys()];
            for (int t = 0, k = 0; t < times.Length && keys.Length > 0; t++)
            {
                while (k + 1 < keys.Length && keys[k + 1].Time <= times[t])
                {
                    k++;
                }
                bool between = k + 1 < keys.Length && times[t] > keys[k].Time && from.InterpolationMode == AnimationInterpolationMode.LINEAR;
                values[t * channels.Length + c] = convert(between
                    ? mix(keys[k].Value, keys[k + 1].Value, (times[t] - keys[k].Time) / (keys[k + 1].Time - keys[k].Time))
                    : keys[k].Value);
            }
        }
        return new([.. channels.Select(c => paths[c.TargetNode.LogicalIndex])], values);
    }

    /// <summary>A turn can be written in two ways. Neighbours must use the same, then mixing them takes the short way round.</summary>
    private static void KeepSide(Motion.Group<Quaternion> turns)
    {
        for (int i = turns.Count; i < turns.Values.Length; i++)
        {
            if (Quaternion.Dot(turns.Values[i], turns.Values[i - turns.Count]) < 0)
            {
                turns.Values[i] = -turns.Values[i];
            }
        }
    }
}
