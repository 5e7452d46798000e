namespace Widgets;

/// <summary>Finds the topmost touch area under a place of the screen.</summary>
internal static class HitTest
{
    /// <param name="screen">Pixels from the lower left corner.</param>
    public static Node? At(Vector2 screen, bool mouse, out EventCamera? camera)
    {
        foreach (EventCamera eye in EventCamera.All)
        {
            if (eye.Camera is { } seen && (eye.UseMouse || !mouse) && Topmost(seen, screen) is { } found)
            {
                camera = eye;
                return found.Node;
            }
        }
        camera = null;
        return null;
    }

    /// <summary>The point of a node's plane that lies under a place of the screen, in the node's space.</summary>
    public static Vector2? PointOn(Node node, Vector2 screen) =>
        EventCamera.Find(node.Layer)?.Camera is { } camera && Cross(node, camera.ScreenRay(screen.X, screen.Y), out Vector3 point) is not null
            ? new(point.X, point.Y) : null;

    private static TouchArea? Topmost(Camera camera, Vector2 screen)
    {
        Ray ray = camera.ScreenRay(screen.X, screen.Y);
        TouchArea? best = null;
        foreach (TouchArea area in TouchArea.On)
        {
            if ((camera.Mask & (1u << area.Node.Layer)) != 0 && Hits(area, ray) && (best is null || IsOver(area, best)))
            {
                best = area;
            }
        }
        return best;
    }

    private static bool Hits(TouchArea area, Ray ray) =>
        Cross(area.Node, ray, out Vector3 point) is { } distance && area.Place.Contains(point.X, point.Y) && area.Panel?.Shows(ray.At(distance)) != false;

    /// <returns>How far along the ray; null when the node is seen from the side, scaled to nothing or behind.</returns>
    private static float? Cross(Node node, Ray ray, out Vector3 point)
    {
        Matrix4x4 toLocal = node.WorldToLocal;
        Vector3 origin = Vector3.Transform(ray.Origin, toLocal), way = Vector3.TransformNormal(ray.Direction, toLocal);
        float distance = Math.Abs(way.Z) < 1e-9f ? -1 : -origin.Z / way.Z;
        point = origin + way * distance;
        return distance >= 0 ? distance : null;
    }

    private static bool IsOver(TouchArea a, TouchArea b)
    {
        Panel? panelA = a.Panel, panelB = b.Panel;
        if (panelA != panelB)
        {
            return panelB is null || (panelA is not null && Panel.Compare(panelA, panelB) > 0);
        }
        int depths = Depth(a).CompareTo(Depth(b));
        return depths > 0 || (depths == 0 && TreeOrder.Compare(a.Node, b.Node) > 0);
    }

    private static int Depth(TouchArea area) => area.Widget?.Depth ?? Lowest(area.Node) ?? 0;

    /// <summary>
    /// An area without a widget is a ground for what stands on it: it takes the lowest depth below, so that its own buttons lie over it.
    /// </summary>
    private static int? Lowest(Node node)
    {
        int? lowest = null;
        foreach (Node child in node.Children)
        {
            if (child.Active && child.Get<Panel>() is null && (child.Get<Widget>()?.Depth ?? Lowest(child)) is { } depth)
            {
                lowest = Math.Min(lowest ?? depth, depth);
            }
        }
        return lowest;
    }
}
