/*
 * Stores a choice as a bare group and id, and goes back to the master through DataManager.honor
 * whenever a row or a word is wanted. The base class sets, copies and tests the pair; the two
 * subclasses add the lookups for plates and words.
 */
namespace Veylorn;

/// <summary>One chosen part of an honor title; group 0 and id 0 choose nothing.</summary>
public abstract class PlayerHonorPart
{
    public int group, id;

    public int Group => group;
    public int Id => id;

    public void Set(int group, int id) => (this.group, this.id) = (group, id);

    /// <summary>
    /// Copying from null unsets the part.
    /// </summary>
    public void DeepCopy(PlayerHonorPart? other) => Set(other?.group ?? 0, other?.id ?? 0);

    public bool IsUnset() => group == 0 && id == 0;
}

public sealed class PlayerHonorPlateData : PlayerHonorPart
{
    public PlayerHonorPlateData() { }

    /// <summary>
    /// An id that the master lacks is kept with group 0, so IsUnset still answers false for it.
    /// </summary>
    public PlayerHonorPlateData(int id) => Set(DataManager.honor.GetPlate(id)?.group_id ?? 0, id);

    public PlayerHonorPlateData(HonorPlate plate) => Set(plate.group_id, plate.plate_id);

    public PlayerHonorPlateData(PlayerHonorPlateData? other) => DeepCopy(other);

    public string GetBundleName() => HonorPlate.GetBundleName(id);

    public HonorPlate? GetPlateMaster() => DataManager.honor.GetPlate(id);
}

public sealed class PlayerHonorPhraseData : PlayerHonorPart
{
    public PlayerHonorPhraseData() { }

    public PlayerHonorPhraseData(int id) => Set(DataManager.honor.GetPhrase(id)?.group_id ?? 0, id);

    public PlayerHonorPhraseData(HonorPhrase phrase) => Set(phrase.group_id, phrase.phrase_id);

    public PlayerHonorPhraseData(PlayerHonorPhraseData? other) => DeepCopy(other);

    /// <summary>
    /// An unknown id gives an empty text. The list form keeps the placeholder for no word, which
    /// the plate form leaves blank.
    /// </summary>
    public string GetPhrase(bool forList) =>
        GetPhraseMaster() is { } phrase ? forList ? phrase.ListWord : phrase.PlateWord : "";

    public HonorPhrase? GetPhraseMaster() => DataManager.honor.GetPhrase(id);
}
