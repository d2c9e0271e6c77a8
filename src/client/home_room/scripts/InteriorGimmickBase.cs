namespace Veylorn;

/// <summary>The script of a piece, with the little that it can remember. Every kind also hears the signals that it names.</summary>
public abstract class InteriorGimmickBase : Component
{
    /// <summary>A kind of script, and what has set one off.</summary>
    public enum GimmickTypeEnum { None = -1, SignalGimmick, TapGimmick, IntervalGimmick }

    public enum Register { Count, Val0, Val1, SaveVal0, SaveVal1 }

    public GimmickInteriorItems[] _items = [];

    /// <summary>Becomes the rules when the script starts; see <see cref="GimmickScript"/>. Its nodes lie at or below this one.</summary>
    public string _script = "";

    /// <summary>The signals that it hears, parted by colons.</summary>
    public string _receiveSignal = "";

    /// <summary>Its registers are saved with the room, under that name.</summary>
    public bool _savedParam;
    public string _guid = "";

    public int _gimmickBaseCount, _gimmickValue0, _gimmickValue1, _gimmickSaveValue0, _gimmickSaveValue1;
    public string _gimmickStr0 = "", _gimmickSaveStr0 = "";
    public SceneObject? _gimmickObject;

    public float _gimmickCoolTimeCount;

    /// <summary>What it has last started.</summary>
    public AudioSource? _gimmickPlayAudio;
    public ClipPlayer? _gimmickAnimation;

    public bool _gimmickEnable = true, _gimmickAgainEnable, _gimmickNoPlayAutoStop = true;

    string[] _receiveSignalList = [];

    public abstract GimmickTypeEnum GimmickType { get; }

    public bool IsEnable { get => _gimmickEnable; set => _gimmickEnable = value; }

    /// <summary>It is switched on again whenever the player comes back from furnishing.</summary>
    public bool IsAgainEnable => _gimmickAgainEnable;

    /// <summary>Its sound and movement go on while the player furnishes.</summary>
    public bool IsNoPlayAutoStop => _gimmickNoPlayAutoStop;

    public bool IsSavedParam => _savedParam;
    public bool IsCooling => _gimmickCoolTimeCount > 0;

    public ref int this[Register register] =>
        ref register == Register.Count ? ref _gimmickBaseCount
        : ref register == Register.Val0 ? ref _gimmickValue0
        : ref register == Register.Val1 ? ref _gimmickValue1
        : ref register == Register.SaveVal0 ? ref _gimmickSaveValue0 : ref _gimmickSaveValue1;

    public void GimmickStart()
    {
        InitializeReceiveSignal();
        try
        {
            if (_script.Length > 0)
                _items = GimmickScript.Read(_script, Object);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.ErrorOnce($"The script of {Name} can't be read and does nothing: {e.Message}");
        }
    }

    public virtual void GimmickUpdate()
    {
        if (IsCooling)
            _gimmickCoolTimeCount -= Time.Delta;
    }

    public void InitializeReceiveSignal() => _receiveSignalList = _receiveSignal.Split(':', StringSplitOptions.RemoveEmptyEntries);
    public bool IsReceiveSignal(string signal) => _receiveSignalList.Contains(signal);

    /// <summary>The wall on which it hangs is shown, or hidden.</summary>
    public void SendSignalObjectEnable() => InteriorGimmickManager.Instance?.RequestSendSignal(this, "SYSTEM_ENABLE_GIMMICK", 0, "", 0, this);
    public void SendSignalObjectDisable() => InteriorGimmickManager.Instance?.RequestSendSignal(this, "SYSTEM_DISABLE_GIMMICK", 0, "", 0, this);

    public void StopAudio()
    {
        _gimmickPlayAudio?.Stop();
        _gimmickPlayAudio = null;
    }

    public void StopAnimation()
    {
        _gimmickAnimation?.Stop();
        _gimmickAnimation = null;
    }

    /// <summary>Its part of the layout's text: none when it saves nothing, empty when all is zero.</summary>
    public string? GimmickSaveParam() => CreateGimmickSaveData()?.ToJson();

    public InteriorGimmickData? CreateGimmickSaveData() => !_savedParam ? null : new()
    {
        guid = _guid, c = _gimmickBaseCount, v0 = _gimmickValue0, v1 = _gimmickValue1, sv0 = _gimmickSaveValue0, sv1 = _gimmickSaveValue1,
        s0 = LayoutText.Encode(_gimmickStr0), ss0 = LayoutText.Encode(_gimmickSaveStr0),
    };

    /// <summary>False for the state of another script.</summary>
    public bool LoadSaveGimmickParam(InteriorGimmickData saved)
    {
        if (saved.guid.Length == 0 || saved.guid != _guid)
            return false;
        _gimmickBaseCount = saved.c;
        _gimmickValue0 = saved.v0;
        _gimmickValue1 = saved.v1;
        _gimmickSaveValue0 = saved.sv0;
        _gimmickSaveValue1 = saved.sv1;
        (_gimmickStr0, _gimmickSaveStr0) = (LayoutText.Decode(saved.s0), LayoutText.Decode(saved.ss0));
        return true;
    }
}
