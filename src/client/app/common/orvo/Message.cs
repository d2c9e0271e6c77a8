namespace ORVO;

/// <summary>What a running state can be told. The class is the kind.</summary>
public abstract class Message;
