using yxMobile;

namespace Scenes.Gacha;

/// <summary>A jewel jumps out below the notice of a drop, and flies to its place.</summary>
public sealed class JewelDemo : Demo
{
    private GachaJewelGetEffect _jewel = null!;

    public override void Build()
    {
        Step("it jumps out", () =>
        {
            Sample.OpenOverLand();
            _jewel = GachaJewelGetEffect.Instantiate()!;
            _jewel.SetPosition(0, 50);
            _jewel.Play();
        });
        Check("it plays", () => _jewel.isPlaying());
        Step("on its way", static () => { }, seconds: 0.6);
        Step("there", static () => { }, seconds: 0.7);
        Step("over", static () => { }, seconds: 0.7);
        Check("it has ended", () => !_jewel.isPlaying());
    }
}
