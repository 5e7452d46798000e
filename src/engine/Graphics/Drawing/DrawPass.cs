/*
 * Sorts the visible items of a pass by a packed 64-bit key, merges equal neighbours into batches
 * and issues the draw calls. The order of calls is Clear, Add for each item, Prepare, then
 * DrawSolid and DrawSeeThrough, which only walk the batches that Prepare left behind. Batches
 * point into the sorted items by index, so nothing may be added or cleared between Prepare and the
 * last draw. Each draw picks a program through Use, which also tells it where the batch's records
 * begin.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Collects what one camera sees and draws it in as few calls as possible: solid things near to far, equal ones in one instanced
/// call, then see-through things far to near. Its lists live as long as the camera, so a normal frame allocates nothing.
/// </summary>
internal sealed class DrawPass
{
    /// <summary>Texels for each instance: three of its place (or the number of its first bone), then a <see cref="SurfaceRecord"/>.</summary>
    private const int RecordSize = 8;

    /// <summary>
    /// Takes the place of the surface's own queue for outline items.
    /// </summary>
    private const int OutlineQueue = 2950;

    private readonly FloatBuffer _instances = new();
    private readonly SceneBlockBuffer _block = new();
    /// <summary>
    /// Items and keys run in parallel and grow together, as do batches and their keys.
    /// </summary>
    private DrawItem[] _items = new DrawItem[64];
    private ulong[] _keys = new ulong[64];
    private Batch[] _batches = new Batch[64];
    private ulong[] _batchKeys = new ulong[64];
    /// <summary>
    /// _content is the hash of the last prepared batches. Clear leaves it alone, so that Prepare
    /// can compare one frame with the next.
    /// </summary>
    private int _count, _batchCount, _firstSeeThrough, _content;

    public void Clear()
    {
        // Drops the references to surfaces, renderers and meshes, which the kept array would
        // otherwise hold on to.
        Array.Clear(_items, 0, _count);
        _count = 0;
    }

    public void Free()
    {
        _instances.Free();
        _block.Free();
    }

    /// <param name="distance">Along the view, from the camera.</param>
    public void Add(in DrawItem item, float distance)
    {
        if (_count == _items.Length)
        {
            Array.Resize(ref _items, _count * 2);
            Array.Resize(ref _keys, _count * 2);
        }
        // The clamp keeps the queue within the 13 bits that the key has for it.
        ulong queue = item.IsOutline ? OutlineQueue : (ulong)Math.Clamp(item.Surface.Queue, 0, 8191);
        // Sixteenths of a unit in 24 bits: a distance of 10 becomes 160, and anything behind the
        // camera becomes 0.
        uint near = (uint)Math.Clamp(distance * 16, 0, 0xFFFFFF);
        // 27 bits of hash bring equal things together. Two different things may share a value;
        // that can only split batches, since Fits compares the real fields.
        uint group = (uint)HashCode.Combine(item.Surface.Key, item.Mesh?.Id ?? 0, item.Part, item.Shadowed) & 0x7FFFFFF;
        // The queue is on top in both forms. Solid keys then have the group before the distance,
        // so equal things are neighbours, the nearest first. See-through keys have the inverted
        // distance before the group, so the farther thing comes first whatever it is.
        _keys[_count] = queue < Surface.FirstSeeThroughQueue ? queue << 51 | (ulong)group << 24 | near : queue << 51 | (ulong)(0xFFFFFF - near) << 27 | group;
        _items[_count++] = item;
    }

    /// <summary>Orders what was added and sends what the card does not have yet.</summary>
    /// <returns>False when the same as last time would be drawn.</returns>
    public bool Prepare(GL gl, ref SceneBlock block, FloatBuffer bones)
    {
        Array.Sort(_keys, _items, 0, _count);
        MakeBatches();
        _instances.Clear();
        var content = new HashCode();
        for (int b = 0; b < _batchCount; b++)
        {
            ref Batch batch = ref _batches[b];
            // Counted in records, not texels: after batches of 3 and 2 items the next one starts
            // at 5. Records are written in batch order, which may differ from the order of the
            // items.
            batch.Record = _instances.Count / RecordSize;
            for (int i = batch.First; i < batch.First + batch.Count; i++)
            {
                Write(_instances.Add(RecordSize), _items[i]);
            }
            ref DrawItem item = ref _items[batch.First];
            content.Add(HashCode.Combine(item.Mesh?.Id ?? 0, item.Mesh?.Data.Version ?? 0, item.Part, batch.Count, item.Surface.Key));
        }
        // The old hash is read before the new one is stored.
        bool changed = _content != (_content = content.ToHashCode());
        changed |= _block.Bind(gl, ref block);
        changed |= _instances.Bind(gl, SurfaceProgram.InstanceUnit);
        // The single | matters here, as |= does above: each Bind has to run even when a change is
        // already known.
        return changed | bones.Bind(gl, SurfaceProgram.BoneUnit);
    }

    /// <summary>Everything that hides what is behind it. The sky comes after this: then only what is left of it costs time.</summary>
    public void DrawSolid(GL gl, in DrawLight light, SurfaceKind kind = SurfaceKind.Colour) => Draw(gl, light, kind, 0, _firstSeeThrough);

    /// <summary>
    /// Needs the batches of the last Prepare, and goes from the first see-through one to the end.
    /// </summary>
    public void DrawSeeThrough(GL gl, in DrawLight light) => Draw(gl, light, SurfaceKind.Colour, _firstSeeThrough, _batchCount);

    private void Draw(GL gl, in DrawLight light, SurfaceKind kind, int from, int to)
    {
        if (from == to)
        {
            return;
        }
        var state = new DrawState(gl);
        for (int b = from; b < to; b++)
        {
            ref Batch batch = ref _batches[b];
            ref DrawItem item = ref _items[batch.First];
            // Looks past the end of this range on purpose of the count: the last solid batch is
            // compared with the first see-through one.
            BatchEnd why = b + 1 == _batchCount ? BatchEnd.Last : WhyEnded(item, _items[_batches[b + 1].First]);
            // Tested first, because the other three ways of drawing need a mesh.
            if (item.Mesh is null)
            {
                DrawStream(gl, ref state, light, item, batch, why);
            }
            else if (kind == SurfaceKind.Shadow)
            {
                DrawShadow(gl, ref state, light, item, batch, why);
            }
            else if (item.IsOutline)
            {
                DrawOutline(gl, ref state, light, item, batch, why);
            }
            else
            {
                DrawMesh(gl, ref state, light, item, batch, why);
            }
        }
        state.End();
    }

    private void MakeBatches()
    {
        _batchCount = 0;
        for (int i = 0; i < _count; i++)
        {
            // Streams have no mesh and so never fit, which leaves each of them a batch of its own.
            // Equal things in different queues stay apart, or one would be drawn out of turn.
            if (_batchCount > 0 && _items[i - 1].Fits(_items[i]) && _keys[i] >> 51 == _keys[i - 1] >> 51)
            {
                _batches[_batchCount - 1].Count++;
                continue;
            }
            if (_batchCount == _batches.Length)
            {
                Array.Resize(ref _batches, _batchCount * 2);
                Array.Resize(ref _batchKeys, _batchCount * 2);
            }
            ulong queue = _keys[i] >> 51;
            // Solid batches are ordered again by their first item, which is their nearest, because
            // the item keys put the group before the distance. See-through batches use their index
            // and so keep the order from far to near.
            _batchKeys[_batchCount] = queue << 32 | (queue < Surface.FirstSeeThroughQueue ? _keys[i] & 0xFFFFFF : (uint)i);
            _batches[_batchCount++] = new() { First = i, Count = 1 };
        }
        Array.Sort(_batchKeys, _batches, 0, _batchCount);
        _firstSeeThrough = 0;
        // The batches are sorted by queue, so the solid ones form one run at the front.
        while (_firstSeeThrough < _batchCount && _batchKeys[_firstSeeThrough] >> 32 < Surface.FirstSeeThroughQueue)
        {
            _firstSeeThrough++;
        }
    }

    /// <summary>
    /// The first difference in this order counts. Mesh is what remains, so it also covers another
    /// part of the same mesh or another queue.
    /// </summary>
    private static BatchEnd WhyEnded(in DrawItem last, in DrawItem next) =>
        last.Surface.IsSeeThrough ? BatchEnd.Order
        : last.Surface.Look != next.Surface.Look || last.Shadowed != next.Shadowed ? BatchEnd.Shader
        : !last.Surface.Fits(next.Surface) ? BatchEnd.Material : BatchEnd.Mesh;

    private static void Write(Span<Vector4> into, in DrawItem item)
    {
        if (item.Bones >= 0)
        {
            // A skinned item stores only the number of its first bone. The next two texels are
            // blank, so that the colour is at 3 in both forms.
            into[0] = new(item.Bones, 0, 0, 0);
            into[1] = into[2] = default;
        }
        else
        {
            FloatBuffer.Write(into, item.Place);
        }
        SurfaceRecord record = item.Surface.Record;
        into[3] = record.Colour;
        into[4] = record.Flash;
        into[5] = record.Placement;
        into[6] = record.SkinLight;
        into[7] = record.SkinShade;
    }

    private static void DrawStream(GL gl, ref DrawState state, in DrawLight light, in DrawItem item, in Batch batch, BatchEnd why)
    {
        Surface surface = item.Surface;
        Texture? texture = surface.Main ?? (item.SoftSpots ? PlainPictures.Spot : null);
        // Lit, Rim and SunAlpha are taken out of the look, so streams get a program without them.
        if (!Use(gl, SurfaceProgram.Of(surface.Look & ~(Look.Lit | Look.Rim | Look.SunAlpha), 0, false, texture is not null, false, false),
            light, surface, batch.Record))
        {
            return;
        }
        // Differs only when the surface has no texture and the spot stands in; Use binds just the
        // surface's own.
        if (texture != surface.Main)
        {
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, texture!.Handle);
        }
        state.For(surface.Look, 0);
        if (item.OnGround)
        {
            gl.Enable(EnableCap.PolygonOffsetFill);
            // Pulls the quads a little towards the viewer in depth, so that they do not fight with
            // the ground they lie in.
            gl.PolygonOffset(-1, -4);
        }
        item.Stream!.Draw(gl, item.Part, item.Count);
        if (item.OnGround)
        {
            gl.Disable(EnableCap.PolygonOffsetFill);
        }
        // Two triangles for each quad.
        DrawStats.Draw(item.Count * 2, why);
    }

    private static void DrawShadow(GL gl, ref DrawState state, in DrawLight light, in DrawItem item, in Batch batch, BatchEnd why)
    {
        Surface surface = item.Surface;
        int joints = item.Bones >= 0 ? item.Mesh!.Data.Influences : 0;
        if (!Use(gl, SurfaceProgram.Of(surface.Look, joints, false, surface.Main is not null, false, false, SurfaceKind.Shadow),
            light, surface, batch.Record))
        {
            return;
        }
        // Culling 0 already means both sides, so either setting is enough. A mesh in a shadow pass
        // must have its renderer set.
        state.ForShadow(item.Renderer!.Shadow == ShadowMode.TwoSided || surface.Culling == 0);
        DrawInstances(gl, item, batch, why);
    }

    private static void DrawMesh(GL gl, ref DrawState state, in DrawLight light, in DrawItem item, in Batch batch, BatchEnd why)
    {
        Surface surface = item.Surface;
        Look look = surface.Look;
        MeshData data = item.Mesh!.Data;
        int joints = item.Bones >= 0 ? data.Influences : 0;
        // A texture is of no use to a mesh without coordinates, so the program without one is
        // chosen.
        bool textured = surface.Main is not null && data.HasUv;
        if (!Use(gl, SurfaceProgram.Of(look, joints, data.Facets, textured, item.Shadowed, surface.Tone is not null), light,
            surface, batch.Record))
        {
            return;
        }
        // Fading things and skinned blended ones are drawn twice, and both draws are counted. A
        // rigid blended mesh gets the colour draw alone.
        if ((look & Look.Fading) != 0 || (look & Look.Blend) != 0 && joints > 0)
        {
            // First only its depth, so that the inside of a body does not shine through.
            state.ForDepthOnly(surface.Culling);
            DrawInstances(gl, item, batch, why);
        }
        state.For(look, surface.Culling);
        DrawInstances(gl, item, batch, why);
    }

    private static void DrawOutline(GL gl, ref DrawState state, in DrawLight light, in DrawItem item, in Batch batch, BatchEnd why)
    {
        item.Mesh!.NeedHull(gl);
        int joints = item.Bones >= 0 ? item.Mesh.Data.Influences : 0;
        if (!Use(gl, SurfaceProgram.Of(item.Surface.Look, joints, false, false, false, false, SurfaceKind.Outline), light, item.Surface, batch.Record))
        {
            return;
        }
        state.ForOutline();
        DrawInstances(gl, item, batch, why);
    }

    private static void DrawInstances(GL gl, in DrawItem item, in Batch batch, BatchEnd why)
    {
        // Use must have run before, since it sets the record at which these instances start.
        item.Mesh!.Bind(gl);
        item.Mesh.Draw(gl, item.Part, batch.Count);
        DrawStats.Draw(item.Mesh.Data.Parts[item.Part].Count / 3, why, batch.Count);
    }

    /// <returns>False when there is no such program.</returns>
    private static bool Use(GL gl, SurfaceProgram? program, in DrawLight light, Surface surface, int record)
    {
        if (program is null)
        {
            return false;
        }
        // Runs once for a batch with the surface of its first item; what differs between the items
        // comes from their records.
        program.Use(gl);
        SurfaceValues values = surface.Values;
        if (values.OwnFog)
        {
            // The lower limit avoids a division by zero when both ends are equal. Fog from 10 to
            // 60 has length 50 and passes 0.02.
            float length = Math.Max(values.FogFar - values.FogNear, 1e-3f);
            // The surface's fog may cover less than the scene's, but not more.
            program.Set(gl, values.Fog with { W = Math.Min(values.Fog.W, light.Fog.W) }, new(values.FogNear, 1 / length, 0, 0), values);
        }
        else
        {
            program.Set(gl, light.Fog, light.FogRange, values);
        }
        program.SetFirst(gl, record);
        program.SetSolid(gl, (surface.Look & (Look.SeeThrough | Look.Fading)) == 0);
        Bind(surface.Main, SurfaceProgram.MainUnit);
        Bind(surface.Tone, SurfaceProgram.ToneUnit);
        Bind(surface.Metal, SurfaceProgram.MetalUnit);
        return true;

        void Bind(Texture? texture, int unit)
        {
            // Without a texture the unit keeps whatever was bound to it.
            if (texture is not null)
            {
                gl.ActiveTexture(TextureUnit.Texture0 + unit);
                gl.BindTexture(TextureTarget.Texture2D, texture.Handle);
            }
        }
    }
}
