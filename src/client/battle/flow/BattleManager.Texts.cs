/*
 * Lends out hidden texts and takes them back, so that a returned one is reused before a new one is
 * made. A get method pops from a stack or instantiates through MakeHidden; the return method puts
 * the text away and pushes it again. Damage texts have three stacks, chosen by template path. The
 * two help lists gather what abilities add, without duplicates.
 */
namespace Veylorn;

// The texts that rise over units, which come too often to be made anew; and what abilities add to the mascot's help.
public sealed partial class BattleManager
{
    const string StatusMessagePath = "2D/Prefab/Battle/StatusMessage";

    readonly Stack<TxtDamage> _poolTxtDamageList = new(20), _poolTxtDamageList_systemfont = new(8), _poolTxtDamageList_dear = [];
    readonly Stack<StatusMessage> _poolStatusMessageList = new(20);
    readonly List<(int Flag, bool IsBoost)> _toflaHelpAddManaList = [];
    readonly List<string> _toflaHelpSoundList = [];

    public bool ValidToflaExtend { get; set; }

    /// <summary>A hidden text, as its template has it.</summary>
    public TxtDamage getTxtDamage(string path)
    {
        // Only a reused text needs its defaults back. A new one notes its path, by which
        // returnTxtDamage finds the stack again.
        if (PoolOf(path).TryPop(out var text))
            text.initializeDefault();
        else
            (text = MakeHidden<TxtDamage>(path, path)).TemplatePath = path;
        return text;
    }

    public void returnTxtDamage(TxtDamage text) => PoolOf(text.TemplatePath).Push(PutAway(text));

    public StatusMessage getStatusMessage()
    {
        if (!_poolStatusMessageList.TryPop(out var message))
            return MakeHidden<StatusMessage>(StatusMessagePath, nameof(StatusMessage));
        message.initializeDefault();
        return message;
    }

    public void returnStatusMessage(StatusMessage message) => _poolStatusMessageList.Push(PutAway(message));

    public List<(int Flag, bool IsBoost)> GetToflaHelpMana() => _toflaHelpAddManaList;
    public List<string> GetToflaHelpSoundList() => _toflaHelpSoundList;

    public void AddToflaHelpMana(int flag, bool isBoost)
    {
        // Set even if the pair is already listed. AddToflaHelpSound leaves this flag alone.
        ValidToflaExtend = true;
        // Pairs compare by value: (4, true) twice makes one entry, while (4, false) is another.
        AddOnce(_toflaHelpAddManaList, (flag, isBoost));
    }

    public void AddToflaHelpSound(string? cue)
    {
        if (!string.IsNullOrEmpty(cue))
            AddOnce(_toflaHelpSoundList, cue);
    }

    Stack<TxtDamage> PoolOf(string path) => path switch
    {
        StatusGage.SystemText => _poolTxtDamageList_systemfont,
        StatusGage.DearText => _poolTxtDamageList_dear,
        _ => _poolTxtDamageList,
    };

    /// <summary>
    /// The object is inactive when handed out, so the caller has to show it.
    /// </summary>
    T MakeHidden<T>(string path, string name) where T : Component
    {
        var made = Resources.Instantiate<T>(path, Object)!;
        made.Object.SetLayer(_interfaceManager.Object.Layer);
        (made.Object.Name, made.Object.Active) = (name, false);
        return made;
    }

    T PutAway<T>(T text) where T : Component
    {
        text.Object.Active = false;
        // Under the manager's object the text no longer hangs on the parent it was shown under.
        text.Object.SetParent(Object);
        text.Object.ResetLocal();
        // The default is a zero vector, so a text in the pool has no size until its scale is set
        // again.
        text.Object.LocalScale = default;
        return text;
    }
}
