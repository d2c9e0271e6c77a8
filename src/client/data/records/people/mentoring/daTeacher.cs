namespace Veylorn;

/// <summary>Mentoring: a player of high rank accompanies up to three players of lower rank.</summary>
public sealed class daTeacher
{
    /// <summary>The most students that a teacher has.</summary>
    public const int STUDENT_NUM = 3;
    public const string TrophyBundlePath = "Bundle/Common";
    public const string TrophyTextureName = "Main_Icon13_graduate";

    public TeacherData data = new();
    public ClientTeacherData clientData = new();

    public MasterTeacherData? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = Json.ReadRow<MasterTeacherData>(dic, "teacher_disciple") ?? masterData;

    public void ClearAll() => data.ClearAll();

    public void ClearMaster() => masterData = null;
}

/// <summary>What the client itself remembers about mentoring.</summary>
public sealed class ClientTeacherData
{
    /// <summary>The reward of the last daily cheer.</summary>
    public ItemDetail? cheer_reward;
    /// <summary>The player agreed to teach and is on the way to the registration.</summary>
    public bool activeTeacherRegist;
    public int offer_err_type;
}
