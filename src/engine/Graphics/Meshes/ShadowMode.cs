/*
 * Choices for Renderer.Shadow, which starts as On although the enum's zero value is Off.
 */
namespace Engine;

public enum ShadowMode
{
    Off, On, TwoSided, OnlyShadow
}
