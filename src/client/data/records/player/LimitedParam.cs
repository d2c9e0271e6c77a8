namespace Veylorn;

/// <summary>The player's boosts, each until the server time in its <c>time</c>.</summary>
public sealed class LimitedParam
{
    public CostParam? cost;
    public AtkParam? atk;
    public HpParam? hp;
    public SpdParam? spd;
    public ExpParam? exp_up;
}

public sealed class CostParam
{
    public int time;

    /// <summary>The party cost that the boost allows.</summary>
    public int val;
    public int item_id;
}

public sealed class AtkParam
{
    public int time;
    public float rate;
}

public sealed class HpParam
{
    public int time;
    public int val;
}

public sealed class SpdParam
{
    public int time;
    public float rate;
}

public sealed class ExpParam
{
    public int time;
}
