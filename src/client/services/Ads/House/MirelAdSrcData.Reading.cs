/*
 * Turns the server's JSON into a MirelAdSrcData. Parse deserializes the text into AdJson, and Read
 * copies that over, with empty texts for missing ones. An exception on the way, in Read too, is
 * logged and ends as null.
 */
using System.Text.Json;

namespace MirelAds;

/// <summary>From JSON.</summary>
public sealed partial class MirelAdSrcData
{
    /// <returns>Null when the text describes no ad.</returns>
    public static MirelAdSrcData? Parse(string? jsonStr)
    {
        if (string.IsNullOrEmpty(jsonStr))
        {
            return null;
        }
        try
        {
            return JsonSerializer.Deserialize<AdJson>(jsonStr) is { } json ? Read(json) : null;
        }
        catch (Exception e)
        {
            Log.Exception(nameof(MirelAdSrcData), e);
            return null;
        }
    }

    private static MirelAdSrcData Read(AdJson json)
    {
        string language = BootOption.m_appliLanguage;
        var data = new MirelAdSrcData
        {
            m_dataId = json.ad_id ?? "",
            m_buttonType = (ButtonType)json.button_type,
            m_buttonText = json.button_text ?? "",
            m_titleText = json.title_text ?? "",
            m_descText = json.desc_text ?? "",
            m_closeSec = json.close_sec,
        };
        foreach (ResourceJson resource in json.resource_list ?? [])
        {
            // ResourceType counts from 0 without gaps, so a name's place is its value: "MainIcon"
            // is at 2. An unknown or missing name gives -1 and is skipped.
            if (Array.IndexOf(Enum.GetNames<ResourceType>(), resource.type) is >= 0 and var type)
            {
                // Resource 3 of ad 7 in language "en" gets the key mirel_ad_7_en_3, so two
                // languages do not share a cached file.
                data.m_resourceList.Add(new((ResourceType)type, $"mirel_ad_{data.m_dataId}_{language}_{resource.id}",
                    ORV_url.replaceUrlHostAndLanguage(resource.url ?? "", language), resource.options ?? []));
            }
        }
        return data;
    }

    /// <summary>
    /// The serializer matches JSON names to these parameters exactly; renaming one would leave its
    /// value at the default.
    /// </summary>
    private sealed record AdJson(int ad_type, string? ad_id, int button_type, string? button_text, int close_sec, string? title_text, string? desc_text,
        ResourceJson[]? resource_list);

    private sealed record ResourceJson(string? id, string? type, string? url, OptionJson[]? options);

    internal sealed record OptionJson(string? key, string? value);
}
