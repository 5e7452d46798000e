namespace yxMobile;

/// <summary>Data that the game hangs on a <see cref="ModelBehaviour"/>.</summary>
public abstract class SceneObjectParam;
