/*
 * Holds the master tables and finds rows in them by id. Each lookup walks its list from the start,
 * so the first of two rows with the same id wins, and a missing list, an empty slot or an unknown
 * id leads to null.
 */
namespace Veylorn;

/// <summary>Every plate, word and group, in the server's order.</summary>
public sealed class HonorMaster
{
    public HonorPlate[]? plate_list;
    public HonorPhrase[]? phrase_list;
    public HonorGroup[]? group_list;

    public HonorPlate? GetHonorPlate(int id) => plate_list?.FirstOrDefault(plate => plate?.plate_id == id);

    public HonorPhrase? GetHonorPhrase(int id) => phrase_list?.FirstOrDefault(phrase => phrase?.phrase_id == id);

    public HonorGroup? GetHonorGroup(int id) => group_list?.FirstOrDefault(group => group?.group_id == id);

    public string? GetGroupName(int id) => GetHonorGroup(id)?.name;
}

/// <summary>A heading of the honor selection.</summary>
public sealed class HonorGroup
{
    public int group_id;
    public string name = "";

    public int Id => group_id;
    public string Name => name;

    public bool IsCharaRef() => false;
}
