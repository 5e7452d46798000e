/*
 * Checks how a model's glow component changes its material: by exchanging the shader, by switching
 * a keyword, or by a flash that fades over frames. Model builds a node with one mesh and returns
 * the component with the renderer's own material, the one the tests look at.
 */
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GlowTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose()
    {
        _bench.Dispose();
        Scene.Clear();
    }

    /// <summary>
    /// Parts of the material's name pick the variant. Switching off does not restore the first
    /// shader: CharacterMatcapToon stays with its alpha version. The PORV shader remains and only
    /// its keyword changes, and an unknown family such as CommonDiffuse is left alone.
    /// </summary>
    [Theory]
    [InlineData("body", "CharacterAlpha", "4x4ark/GlowHiddenORV", "CharacterAlpha")]
    [InlineData("body_no_cutoff", "CharacterMatcapToonAlpha", "4x4ark/GlowHiddenORV_MatcapToon_NoCutoff", "CharacterMatcapToonAlpha_NoCutoff")]
    [InlineData("blade_FAKE_METAL_no_cutoff", "CharacterAlpha", "4x4ark/GlowHiddenORV_NoCutoff_Metal", "CharacterAlphaFakeMetal")]
    [InlineData("face00", "CharacterMatcapToon", "CharacterMatcapToonAlpha", "CharacterMatcapToonAlpha")]
    [InlineData("body", "PORV/PORV_Char_LTN", "PORV/PORV_Char_LTN", "PORV/PORV_Char_LTN")]
    [InlineData("flame", "CommonDiffuse", "CommonDiffuse", "CommonDiffuse")]
    public void The_outline_comes_and_goes_with_the_family_of_the_shader(string name, string shader, string glowing, string afterwards)
    {
        (ShaderGlowORV glow, Material material) = Model(name, shader);
        glow.lightOn();
        Assert.Equal((glowing, shader.StartsWith("PORV", StringComparison.Ordinal)), (material.Shader.Name, material.IsSwitched("_GLOW_ON")));
        glow.lightOff();
        Assert.Equal((afterwards, false), (material.Shader.Name, material.IsSwitched("_GLOW_ON")));
    }

    [Fact]
    public void A_flash_fades_evenly_and_ends()
    {
        (ShaderGlowORV glow, Material material) = Model("body", "CharacterAlpha");
        glow.SetDamageFlash(new(1, 0, 0, 0.6f), show: true, 0.4f);
        Road.Frames(6);
        // Six frames are 0.2 seconds, half of the 0.4, so half of the alpha 0.6 is left. Thirteen
        // frames pass the end.
        Assert.Equal(0.3, material.GetColour("_EmissiveColor").A, 0.01);
        Road.Frames(7);
        Assert.Equal(0, material.GetFloat("_Emissive"));
    }

    private static (ShaderGlowORV, Material) Model(string name, string shader)
    {
        Node model = new("model");
        model.Add<ModelBehaviour>();
        MeshRenderer body = model.Add(new MeshRenderer { Shared = [new Material(Shader.Find(shader)!, name)] });
        return (model.Add<ShaderGlowORV>(), body.Own[0]!);
    }
}
