global using System.Numerics;
global using ContentBuilder.Models.Geometry;
