/*
 * Holds the weather as a public number, which initialize, changeWeather and release leave as it
 * is.
 */
namespace gameMainParts;

/// <summary>The weather.</summary>
public sealed partial class CWeatherManager
{
    public int m_worldWeather;

    /// <summary>No weather.</summary>
    public void initialize() => NotBuilt.Yet();

    public void changeWeather() => NotBuilt.Yet();

    public void release() => NotBuilt.Yet();
}
