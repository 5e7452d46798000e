using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Camera and light as the programs read them: the fields of scene.glsl in the same order.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneBlock
{
    public Matrix4x4 ViewProjection, ShadowMatrix;
    public Vector4 Eye, Right, Up, SunFrom, Sun, SkyLight, GroundLight, Rim, CloudSky, CloudGround;
    public Lamps LampPlaces, LampColours;
    public Vector4 FirstOpening, SecondOpening;

    [InlineArray(4)]
    public struct Lamps
    {
        private Vector4 _first;
    }
}
