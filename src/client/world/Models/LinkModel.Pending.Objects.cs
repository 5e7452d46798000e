/*
 * Takes the particle commands, two of which setShadowOnly calls when switching.
 */
namespace zq3d;

public sealed partial class LinkModel
{
    public void detachParticle() => NotBuilt.Yet();

    public void playParticle() => NotBuilt.Yet();

    public void stopParticle() => NotBuilt.Yet();
}
