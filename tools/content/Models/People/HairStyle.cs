namespace ContentBuilder.Models.People;

/// <summary>What a head of hair is made of.</summary>
public sealed record HairStyle(HairCut Cut, HairFringe Fringe = HairFringe.Swept, HairExtra Extra = HairExtra.None);
