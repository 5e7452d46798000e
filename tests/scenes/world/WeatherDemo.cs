using Scenes.Play;

namespace Scenes.World;

/// <summary>The real client at some of the meadow's stones that call the weather.</summary>
public sealed class WeatherDemo : PlayDemo
{
    protected override void Steps()
    {
        foreach (int kind in (int[])[3, 12, 14, 24])
        {
            Act($"weather {kind}", () =>
            {
                Vector3 stone = Scene.Find($"volume_weather_kind_{kind}")!.Position;
                Play.JumpTo(stone with { X = -stone.X }, angle: 80);
                Play.Until(() => Play.Game.m_weather!.getCurrentWeather() == kind);
                Play.Run(1.5);
            });
        }
    }
}
