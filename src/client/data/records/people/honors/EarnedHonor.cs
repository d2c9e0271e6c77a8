/*
 * Lists what was earned by id and group only; names, hints and rarity stay in the HonorMaster
 * rows. daHonor searches both lists by id to decide what the player may choose.
 */
namespace Veylorn;

/// <summary>The plates and words that the player has earned.</summary>
public sealed class EarnedHonor
{
    public EarnedHonorPlateData[]? plates;
    public EarnedHonorPhraseData[]? phrases;
}

public sealed class EarnedHonorPlateData
{
    public int group_id, plate_id;

    /// <summary>
    /// Declaring the constructor below removes the implicit empty one, so new() without a plate
    /// needs this.
    /// </summary>
    public EarnedHonorPlateData() { }

    public EarnedHonorPlateData(HonorPlate plate) => (group_id, plate_id) = (plate.group_id, plate.plate_id);

    public int Group => group_id;
    public int Id => plate_id;
}

public sealed class EarnedHonorPhraseData
{
    public int group_id, phrase_id;

    public EarnedHonorPhraseData() { }

    public EarnedHonorPhraseData(HonorPhrase phrase) => (group_id, phrase_id) = (phrase.group_id, phrase.phrase_id);

    public int Group => group_id;
    public int Id => phrase_id;
}
