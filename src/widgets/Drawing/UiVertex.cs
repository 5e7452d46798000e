using System.Runtime.InteropServices;

namespace Widgets;

/// <summary>A vertex as it is uploaded.</summary>
/// <param name="Place">Pixels from the lower left of the viewport, multiplied with w; and w.</param>
/// <param name="Look">The texture's number in the lowest byte, then a <see cref="QuadLook"/>, then which smaller picture to read, in sixteenths.</param>
[StructLayout(LayoutKind.Sequential)]
internal record struct UiVertex(Vector3 Place, Vector2 Uv, uint Colour, uint Look);
