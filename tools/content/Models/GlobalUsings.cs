global using ContentBuilder.Models.Geometry;
