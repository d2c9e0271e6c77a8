namespace Veylorn;

/// <summary>The player's progress in the tower. The names with "ex" belong to the hard tower.</summary>
public sealed partial class TowerPlayerInfo
{
    public enum PlayStatus { NoChallenge, InBattle, Continued }

    const int MembersOfAllParties = 6 * PartyManager._maxTowerPartySetNum;

    public int tower_id = -1;
    public int uid;
    public long point;
    public int floor, ex_floor;
    public int quest = -1, ex_quest = -1;
    public int status, ex_status;
    /// <summary>The characters who have fought on the floor; -1 fills the rest.</summary>
    public int[] use_cids = Free(), ex_use_cids = Free();
    /// <summary>Quests of the floor that count as cleared.</summary>
    public int arrival_quest, arrival_ex_quest;
    public int max_floor, max_ex_floor;
    public bool cleared, ex_cleared;
    /// <summary>Until when the tower is open for a key or stones; 0 for never opened.</summary>
    public int close_time;
    public int record_floor, record_quest, record_wave, record_max_wave;
    public int record_ex_floor, record_ex_quest, record_ex_wave, record_max_ex_wave;
    public int before_max_floor, skip_floor;

    public PartyForm[] forms { get; private set; } = PartyForm.CreateSet();

    public TowerPlayerInfo DeepCopy()
    {
        var copy = (TowerPlayerInfo)MemberwiseClone();
        copy.use_cids = [.. use_cids];
        copy.ex_use_cids = [.. ex_use_cids];
        copy.forms = Array.ConvertAll(forms, form => form.DeepCopy());
        return copy;
    }

    public void SetStatus(daTower.TowerType type, PlayStatus value)
    {
        if (type == daTower.TowerType.Hard)
            ex_status = (int)value;
        else if (type == daTower.TowerType.Normal)
            status = (int)value;
    }

    public PartyForm? GetPartyForm(int index) => index >= 0 && index < forms.Length ? forms[index] : null;

    static int[] Free()
    {
        var members = new int[MembersOfAllParties];
        Array.Fill(members, -1);
        return members;
    }
}
