/*
 * Checks on the bench of CharacterBench that the panel's slider scales the model's parent node,
 * and that a model attached to a panel is not destroyed along with it.
 */
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Zoom, turn and ownership in the previews of a character.</summary>
public sealed class PreviewTests : CharacterBench
{
    [Theory]
    [InlineData(0, 2.5f)]
    [InlineData(1, 0.875f)]
    public void In_a_panel_the_slider_scales_the_model(float slider, float scale)
    {
        Node parent = new("parent");
        CharaViewRenderPanel preview = parent.Add(new CharaViewRenderPanel { m_modelParent = parent });

        // The scale falls as the slider rises, from 2.5 at 0 to 0.875 at 1; getZoomValue returns
        // the slider's value, not the scale.
        preview.ZoomCameraForSlider(slider);

        Assert.Equal((scale, slider), (parent.LocalScale.X, preview.getZoomValue()));
    }

    [Fact]
    public void An_attached_model_outlives_the_panel_that_showed_it()
    {
        var man = Man();
        Run(1);
        Node parent = new("parent");
        parent.Add(new CharaViewRenderPanel { m_modelParent = parent }).AttachModel(man);
        Assert.Same(parent, man.getEngineObject()!.Parent);

        // The model hangs below this node, so it survives only if it is released during the
        // destruction, which the following Run lets finish.
        Scene.Destroy(parent);
        Run(0.1);

        Assert.True(man.getEngineObject().Live());
    }
}
