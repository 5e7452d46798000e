using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Boxes lie in fours, so that one row of vector instructions tests them together.</summary>
internal sealed partial class TriangleTree
{
    /// <summary>Of a leaf's number: how many triangles it has. The rest says where they begin.</summary>
    private const int LeafBits = 3;

    /// <summary>Four boxes. A number from 0 up is the place of four more, below 0 a leaf. Missing ones are never met.</summary>
    private struct Quad
    {
        public Vector128<float> MinX, MinY, MinZ, MaxX, MaxY, MaxZ;
        public Numbers Boxes;

        public Quad() => (MinX, MinY, MinZ, MaxX, MaxY, MaxZ) = (Vector128.Create(float.PositiveInfinity), Vector128.Create(float.PositiveInfinity),
            Vector128.Create(float.PositiveInfinity), Vector128.Create(float.NegativeInfinity), Vector128.Create(float.NegativeInfinity),
                Vector128.Create(float.NegativeInfinity));

        public void Set(int i, Bounds box, int number)
        {
            (MinX, MinY, MinZ) = (MinX.WithElement(i, box.Min.X), MinY.WithElement(i, box.Min.Y), MinZ.WithElement(i, box.Min.Z));
            (MaxX, MaxY, MaxZ) = (MaxX.WithElement(i, box.Max.X), MaxY.WithElement(i, box.Max.Y), MaxZ.WithElement(i, box.Max.Z));
            Boxes[i] = number;
        }
    }

    [InlineArray(4)]
    private struct Numbers
    {
        private int _first;
    }

    /// <summary>A line with a thickness, spread out for questions about four boxes at once.</summary>
    private readonly struct Lanes
    {
        private readonly Vector128<float> _nearX, _nearY, _nearZ, _farX, _farY, _farZ, _overX, _overY, _overZ;
        private readonly bool _backX, _backY, _backZ;

        public Lanes(Vector3 origin, Vector3 direction, Vector3 reach)
        {
            Vector3 far = Vector3.Abs(origin);
            reach += new Vector3(1e-6f * Math.Max(1e-3f, Math.Max(far.X, Math.Max(far.Y, far.Z)))); // a rounding error must not close a flat box
            Spread(origin.X, direction.X, reach.X, out _nearX, out _farX, out _overX, out _backX);
            Spread(origin.Y, direction.Y, reach.Y, out _nearY, out _farY, out _overY, out _backY);
            Spread(origin.Z, direction.Z, reach.Z, out _nearZ, out _farZ, out _overZ, out _backZ);
        }

        /// <returns>A bit for each box that is met before the end.</returns>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint Meet(in Quad quad, float end, out Vector128<float> enter)
        {
            Vector128<float> x = ((_backX ? quad.MaxX : quad.MinX) - _nearX) * _overX, toX = ((_backX ? quad.MinX : quad.MaxX) - _farX) * _overX;
            Vector128<float> y = ((_backY ? quad.MaxY : quad.MinY) - _nearY) * _overY, toY = ((_backY ? quad.MinY : quad.MaxY) - _farY) * _overY;
            Vector128<float> z = ((_backZ ? quad.MaxZ : quad.MinZ) - _nearZ) * _overZ, toZ = ((_backZ ? quad.MinZ : quad.MaxZ) - _farZ) * _overZ;
            enter = Vector128.MaxNative(Vector128.MaxNative(x, y), Vector128.MaxNative(z, Vector128<float>.Zero));
            Vector128<float> leave = Vector128.MinNative(Vector128.MinNative(toX, toY), Vector128.MinNative(toZ, Vector128.Create(end)));
            return Vector128.LessThanOrEqual(enter, leave).ExtractMostSignificantBits();
        }

        private static void Spread(float origin, float direction, float reach, out Vector128<float> near, out Vector128<float> far,
            out Vector128<float> over, out bool back)
        {
            back = direction < 0;
            near = Vector128.Create(back ? origin - reach : origin + reach);
            far = Vector128.Create(back ? origin + reach : origin - reach);
            // Zero would give "not a number" for a line that runs exactly in a side of a box.
            over = Vector128.Create(1 / (Math.Abs(direction) > 1e-20f ? direction : back ? -1e-20f : 1e-20f));
        }
    }
}
