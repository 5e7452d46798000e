namespace gameMainParts;

/// <summary>The weather.</summary>
public sealed partial class CWeatherManager
{
    public int m_worldWeather;

    public void changeWeather() => NotBuilt.Yet();

    public void release() => NotBuilt.Yet();
}
