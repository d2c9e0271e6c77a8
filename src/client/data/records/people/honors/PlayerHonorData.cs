/*
 * Carries the four chosen parts of a title, each as a group and an id. The constructors and
 * DeepCopy build parts of their own, so a later Set on one title leaves the other unchanged. A
 * part can be null, or present but unset with group 0 and id 0, and the two behave differently:
 * setters skip a null part and the query leaves it out, while an unset part can be set and is sent
 * as zeros.
 */
namespace Veylorn;

/// <summary>The honor title that a player shows: a plate with a top, a center and a tail word.</summary>
public sealed class PlayerHonorData
{
    // What every player starts with.
    public const int InitPlateId = 1, InitPhraseTopId = 1, InitPhraseCenterId = 50001, InitPhraseTailId = 2;

    public PlayerHonorPlateData? plate;
    public PlayerHonorPhraseData? top_word, center_word, tail_word;

    public PlayerHonorData() { }

    /// <summary>
    /// Null parts stay null here, unlike in DeepCopy, which turns them into unset parts.
    /// </summary>
    public PlayerHonorData(
        PlayerHonorPlateData? plate, PlayerHonorPhraseData? top, PlayerHonorPhraseData? center, PlayerHonorPhraseData? tail)
    {
        this.plate = plate is null ? null : new(plate);
        top_word = top is null ? null : new(top);
        center_word = center is null ? null : new(center);
        tail_word = tail is null ? null : new(tail);
    }

    /// <summary>
    /// Takes only group and id from the master rows, so the title does not hold on to the rows
    /// themselves.
    /// </summary>
    public PlayerHonorData(HonorPlate? plate, HonorPhrase? top, HonorPhrase? center, HonorPhrase? tail)
    {
        this.plate = plate is null ? null : new(plate);
        top_word = top is null ? null : new(top);
        center_word = center is null ? null : new(center);
        tail_word = tail is null ? null : new(tail);
    }

    public PlayerHonorData(PlayerHonorData? other) => DeepCopy(other);

    public PlayerHonorPlateData? Plate => plate;
    public PlayerHonorPhraseData? PhraseTop => top_word;
    public PlayerHonorPhraseData? PhraseCenter => center_word;
    public PlayerHonorPhraseData? PhraseTail => tail_word;

    /// <summary>
    /// The parts look up their groups in DataManager.honor as they are built. Before the master is
    /// loaded the ids are right but the groups are 0.
    /// </summary>
    public static PlayerHonorData CreateDefaultHonor() => new()
    {
        plate = new(InitPlateId),
        top_word = new(InitPhraseTopId),
        center_word = new(InitPhraseCenterId),
        tail_word = new(InitPhraseTailId),
    };

    public PlayerHonorData DeepCopy() => new(this);

    /// <summary>
    /// Refills the parts that exist already, so references to them see the new values. A null part
    /// in other becomes an unset one here; only a null other makes the parts null.
    /// </summary>
    public void DeepCopy(PlayerHonorData? other)
    {
        if (other is null)
        {
            plate = null;
            top_word = center_word = tail_word = null;
            return;
        }
        (plate ??= new()).DeepCopy(other.plate);
        (top_word ??= new()).DeepCopy(other.top_word);
        (center_word ??= new()).DeepCopy(other.center_word);
        (tail_word ??= new()).DeepCopy(other.tail_word);
    }

    /// <summary>
    /// Without a plate object this does nothing and creates none; the three setters below treat
    /// their words alike.
    /// </summary>
    public void SetPlate(int group, int id) => plate?.Set(group, id);

    public void SetPhraseTop(int group, int id) => top_word?.Set(group, id);

    public void SetPhraseCenter(int group, int id) => center_word?.Set(group, id);

    public void SetPhraseTail(int group, int id) => tail_word?.Set(group, id);

    public string? GetPlateBundleName() => plate?.GetBundleName();

    /// <summary>The query that saves the title on the server.</summary>
    public string GetURLParameterString()
    {
        (string Id, string Group, PlayerHonorPart? Part)[] parts =
        [
            ("topid", "topgp", top_word),
            ("cenid", "cengp", center_word),
            ("tailid", "tailgp", tail_word),
            ("pltid", "pltgp", plate),
        ];
        // With only top word 1 of group 3 and plate 1 of group 2 this gives
        // "topid=1&topgp=3&pltid=1&pltgp=2". Unset parts are written as zeros, and a title without
        // parts gives an empty string.
        return string.Join('&', parts.Where(p => p.Part is not null).Select(p => $"{p.Id}={p.Part!.id}&{p.Group}={p.Part.group}"));
    }
}
