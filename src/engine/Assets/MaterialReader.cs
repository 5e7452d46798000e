using System.Text.Json;

namespace Engine;

/// <summary>Reads a ".mat" file: a shader's name and the values that differ from the shader's own.</summary>
internal static class MaterialReader
{
    public static Material? Read(AssetFile file)
    {
        using JsonDocument document = file.ReadJson();
        JsonElement root = document.RootElement;
        string shaderName = root.TryGetProperty("shader", out JsonElement named) ? named.GetString() ?? "" : "";
        Shader? shader = Shader.Find(shaderName);
        if (shader is null)
        {
            Log.Warning($"{file.Path}: there is no shader \"{shaderName}\".");
        }
        var material = new Material(shader ?? StandIn.Shader, file.Name);
        if (root.TryGetProperty("queue", out JsonElement queue))
        {
            material.Queue = queue.GetInt32();
        }
        foreach (JsonProperty texture in Each("textures"))
        {
            material.Set(texture.Name, file.Load<Texture>(texture.Value.GetString() ?? "") ?? StandIn.Texture);
        }
        foreach (JsonProperty colour in Each("colours"))
        {
            material.Set(colour.Name, Colour.Hex(colour.Value.GetString()));
        }
        foreach (JsonProperty number in Each("floats"))
        {
            material.Set(number.Name, number.Value.GetSingle());
        }
        foreach (JsonProperty vector in Each("vectors"))
        {
            material.Set(vector.Name, (Vector4)JsonValues.Read(vector.Value, typeof(Vector4))!);
        }
        if (root.TryGetProperty("keywords", out JsonElement keywords))
        {
            foreach (JsonElement keyword in keywords.EnumerateArray())
            {
                // Keywords are only switched on here; one that the file leaves out stays as the
                // new material has it.
                material.Switch(keyword.GetString() ?? "", true);
            }
        }
        return material;

        // An absent group yields nothing, so its loop is skipped; one that is there but is no
        // object throws.
        IEnumerable<JsonProperty> Each(string group) =>
            root.TryGetProperty(group, out JsonElement values) ? values.EnumerateObject() : Enumerable.Empty<JsonProperty>();
    }
}
