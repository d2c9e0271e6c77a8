/*
 * Joins the master of all titles with the player's earned ones to answer what can be chosen.
 * FromJSONDictionary fills the master, while _earnedHonor is assigned from outside. The usable
 * lists filter the master, so an earned id without a master row does not appear, and they keep the
 * master's order. Without a master they are null, which differs from an empty list.
 */
namespace Veylorn;

/// <summary>The honor titles: what there is, and what the player has earned.</summary>
public sealed class daHonor
{
    public enum HonorType { None, PhraseTop, PhraseCenter, PhraseTail, Plate }

    public const int UnsetPlateId = 0, UnsetPhraseTopId = 0, UnsetPhraseCenterId = 0, UnsetPhraseEndId = 0;
    public const string PlateBundlePath = "Bundle/Honor";
    public const string HonorHelpUrlTitle = "幫助";
    public const string HonorHelpUrl = "help/about_honor.html";

    public EarnedHonor? _earnedHonor;

    public HonorMaster? master { get; private set; }

    // A list may have gaps.
    IEnumerable<HonorPlate> Plates => (master?.plate_list ?? []).OfType<HonorPlate>();
    IEnumerable<HonorPhrase> Phrases => (master?.phrase_list ?? []).OfType<HonorPhrase>();

    /// <summary>
    /// If no info_list can be read from the answer, the master held so far stays.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) => master = Json.ReadRow<HonorMaster>(dic, "info_list") ?? master;

    public void ClearMaster() => master = null;

    public HonorPlate? GetPlate(int id) => master?.GetHonorPlate(id);

    public HonorPhrase? GetPhrase(int id) => master?.GetHonorPhrase(id);

    /// <summary>
    /// Tells only what was earned; the starting plate is not counted unless the list names it.
    /// </summary>
    public bool HavePlate(int id) => _earnedHonor?.plates?.Any(plate => plate?.plate_id == id) ?? false;

    public bool HavePhrase(int id) => _earnedHonor?.phrases?.Any(phrase => phrase?.phrase_id == id) ?? false;

    /// <summary>
    /// The starting plate is usable without being earned, even while _earnedHonor is null.
    /// </summary>
    public List<HonorPlate>? GetUsablePlateList() =>
        master is null ? null : [.. Plates.Where(plate => plate.IsInitPlate() || HavePlate(plate.plate_id))];

    /// <summary>
    /// IsInitPhrase is true for center words as well, so they have to be excluded first.
    /// </summary>
    public List<HonorPhrase>? GetUsablePhraseWordList() =>
        master is null ? null
        : [.. Phrases.Where(phrase => !phrase.IsCenter() && (phrase.IsInitPhrase() || HavePhrase(phrase.phrase_id)))];

    /// <summary>Center words need not be earned.</summary>
    public List<HonorPhrase>? GetUsablePhraseCenterList() =>
        master is null ? null : [.. Phrases.Where(phrase => phrase.IsCenter())];

    /// <summary>
    /// Top and tail draw on the same words and so get the same groups. None, or a missing master,
    /// gives an empty list and not null.
    /// </summary>
    public List<int> GetUsableGroupIdList(HonorType type)
    {
        var groups = type switch
        {
            HonorType.PhraseCenter => GetUsablePhraseCenterList()?.Select(phrase => phrase.group_id),
            HonorType.PhraseTop or HonorType.PhraseTail => GetUsablePhraseWordList()?.Select(phrase => phrase.group_id),
            HonorType.Plate => GetUsablePlateList()?.Select(plate => plate.group_id),
            _ => null,
        };
        // Several entries share a group, so groups 3, 3, 5 become 3, 5.
        return [.. (groups ?? []).Distinct()];
    }
}
