/*
 * Carries name and base colour to Model, which uses the colour only when no material loads by that
 * name.
 */
namespace Engine;

internal sealed record ModelMaterial(string Name, Colour Colour);
