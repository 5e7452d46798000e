/*
 * Read sorts the channels into turns, moves and scales, and AddTimes gathers the times of all
 * their tracks in one sorted set. Group then samples each track at each of these times, even where
 * the track has no key. The values lie time by time, with one for each track in a row. AddTimes
 * has to run first, since it rejects times that run backwards or are no numbers, and Group relies
 * on that. KeepSide comes last, because it compares finished turns.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Turns an animation of a glTF file into a clip whose nodes share their times, so that a pose is found with one search.</summary>
internal static class MotionReader
{
    /// <summary>Curved tracks are sampled this often a second.</summary>
    private const float CurveRate = 30;

    /// <summary>How long before a sudden change the old value is kept, in seconds.</summary>
    private const float Jump = 1e-4f;

    /// <param name="paths">Of the nodes.</param>
    public static Clip Read(GltfFile source, JsonElement animation, string name, string[] paths, ClipOptions options, ModelRoom room)
    {
        JsonElement[] samplers = GltfFile.List(animation, "samplers");
        Track[] turned = Tracks("rotation"), moved = Tracks("translation"), scaled = Tracks("scale");
        // The zero lets each clip begin at its start, and gives one without tracks a last time, so
        // its length is 0.
        var times = new SortedSet<float> { 0 };
        foreach (Track track in turned.Concat(moved).Concat(scaled))
        {
            AddTimes(track, times, room);
        }
        float[] all = [.. times];
        var motion = new Motion(all,
            Group<Quaternion>(turned, all, room, static q => Quaternion.Normalize(ModelReader.Mirror(q)), static (a, b, t) => Quaternion.Slerp(a, b, t)),
            Group<Vector3>(moved, all, room, ModelReader.Mirror, Vector3.Lerp),
            Group<Vector3>(scaled, all, room, static s => s, Vector3.Lerp));
        KeepSide(motion.Turns);
        var clip = new Clip { Name = name, Length = all[^1], Motion = motion };
        options.Apply(clip);
        return clip;

        // Channels that change something else, such as morph weights, and those without a node are
        // left out.
        Track[] Tracks(string moves) =>
        [
            .. from channel in GltfFile.List(animation, "channels")
            let target = channel.GetProperty("target")
            where target.GetProperty("path").ValueEquals(moves) && GltfFile.Number(target, "node") >= 0
            let sampler = samplers[channel.GetProperty("sampler").GetInt32()]
            select new Track(paths[GltfFile.Number(target, "node")], GltfFile.Find(sampler, "interpolation")?.GetString(),
                source.Rows(sampler.GetProperty("input").GetInt32()), source.Rows(sampler.GetProperty("output").GetInt32())),
        ];
    }

    private static void AddTimes(Track track, SortedSet<float> times, ModelRoom room)
    {
        float last = 0;
        for (int key = 0; key < track.Count; key++)
        {
            float time = track.TimeOf(key);
            // The condition is negated so that NaN fails too, as each comparison with it is false.
            // Starting from 0 rules out negative times, while two keys may share a time.
            if (!(time >= last && float.IsFinite(time)))
            {
                throw new InvalidDataException("It has a time that is none.");
            }
            last = time;
            if (!track.IsCurved)
            {
                // Each key is counted, even if another track has already brought the same time.
                room.Take<float>(1);
                times.Add(time);
            }
            // A step at 2 s also adds 1.9999 s, where the old value still holds. Mixing between
            // the two then looks like a jump. Keys at the very start get no such time, since it
            // would not lie above zero.
            if (track.Jumps && time > Jump)
            {
                times.Add(time - Jump);
            }
        }
        if (track.IsCurved)
        {
            // The length decides how many samples are made, not the number of keys, so two keys
            // could otherwise ask for an endless row.
            if (last >= 3600)
            {
                throw new InvalidDataException("It claims to last for hours.");
            }
            room.Take<float>((int)(last * CurveRate));
            // A track of 0.5 s gives 15 samples, from 0 to 14/30, and then 0.5 itself, so that the
            // end is met exactly.
            times.UnionWith(Enumerable.Range(0, (int)(last * CurveRate)).Select(static i => i / CurveRate).Append(last));
        }
    }

    private static Motion.Group<T> Group<T>(Track[] tracks, float[] times, ModelRoom room, Func<T, T> convert, Func<T, T, float, T> mix) where T : unmanaged
    {
        T[] values = room.Array<T>(checked(times.Length * tracks.Length));
        for (int i = 0; i < tracks.Length; i++)
        {
            Track track = tracks[i];
            // The times rise, so key only moves forward and one pass serves the whole track.
            for (int t = 0, key = 0; t < times.Length && track.Count > 0; t++)
            {
                // Of several keys at one time the last wins. Afterwards the next key lies strictly
                // later than times[t], so the division below is never by zero.
                while (key + 1 < track.Count && track.TimeOf(key + 1) <= times[t])
                {
                    key++;
                }
                float from = track.TimeOf(key);
                // Before its first key and after its last a track holds the nearest value. Between
                // keys at 1 s and 3 s, the time 1.5 s has a share of 0.25.
                bool isBetween = key + 1 < track.Count && times[t] > from && !track.Jumps;
                float share = isBetween ? (times[t] - from) / (track.TimeOf(key + 1) - from) : 0;
                // With 3 tracks, track 1 at time 2 lands in place 7. Mixing happens in the file's
                // space, and only the result is converted.
                values[t * tracks.Length + i] = convert(!isBetween ? track.ValueOf<T>(key)
                    : track.IsCurved ? track.CurveAt<T>(key, share) : mix(track.ValueOf<T>(key), track.ValueOf<T>(key + 1), share));
            }
        }
        return new([.. tracks.Select(static track => track.Path)], values);
    }

    /// <summary>A turn can be written in two ways. Neighbours must use the same, then mixing them takes the short way round.</summary>
    private static void KeepSide(Motion.Group<Quaternion> turns)
    {
        // The neighbour is the same track one time earlier, a whole row back, so the first row is
        // left as it is. Going forward matters, because each turn is compared with one that may
        // itself just have been flipped.
        for (int i = turns.Count; i < turns.Values.Length; i++)
        {
            if (Quaternion.Dot(turns.Values[i], turns.Values[i - turns.Count]) < 0)
            {
                turns.Values[i] = -turns.Values[i];
            }
        }
    }
}
