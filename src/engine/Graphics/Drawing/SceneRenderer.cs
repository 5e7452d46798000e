namespace Engine;

/// <summary>Draws what the cameras see. Main thread.</summary>
public static class SceneRenderer
{
    /// <summary>
    /// Draws some renderers now, with the light of the scene, into the camera's running picture: for models that stand between
    /// the layers of a window. Call it from <see cref="ICameraPainter.Paint"/>, for renderers that are <see cref="Renderer.OnDemand"/>.
    /// </summary>
    /// <param name="clearDepth">They hide only each other; what was drawn before lies behind.</param>
    public static void Draw(Camera camera, List<Renderer> renderers, bool clearDepth = true) => NotBuilt.Yet();
}
