namespace yxMobile;

/// <summary>In every frame, binds the materials below it to this client's shaders of the same names. For trying out models.</summary>
[Spare]
public sealed class ReplaceShaderForEditor : Behaviour
{
    protected override void Frame() => ShaderUtil.Rebind(Node, own: true);
}
