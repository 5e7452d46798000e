using yxMobile;

namespace Scenes.World;

/// <summary>A plain background and daylight, for figures that look along z.</summary>
public static class Studio
{
    public static Camera Open(Colour background)
    {
        SceneLook.Fog = false;
        SceneLook.Mood = LightMood.Day with { SunFrom = new(-0.5f, 0.66f, 0.56f) };
        ModelBehaviour.CharaAmbient.SetMapCollider();
        return new Node("camera") { Euler = new(3, 180, 0) }.Add(new Camera { IsMain = true, Background = background, Fov = 32, Near = 5, Far = 3000 });
    }
}
