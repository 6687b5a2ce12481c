namespace core;

/// <summary>What outlives the process: small values by key. Every member may be called from any thread.</summary>
public interface KeyValueStore
{
    bool hasKey(string key);
    string getString(string key, string defaultValue = "");
    int getInt(string key, int defaultValue = 0);
    float getFloat(string key, float defaultValue = 0);
    void setString(string key, string value);
    void setInt(string key, int value);
    void setFloat(string key, float value);
    void deleteKey(string key);

    /// <summary>
    /// What is set from now on counts only together with the next value of this key, which another thread is about to set:
    /// should the process be killed in between, neither is there.
    /// </summary>
    void writeWith(string key) { }

    /// <summary>False as long as what is set would be gone with the program.</summary>
    bool isSaving => true;

    /// <summary>Why that is so, as the end of the key of a text: "disk_full", "in_use" or "no_access"; empty if nobody knows.</summary>
    string savingProblem => "";

    /// <summary>Where it keeps them, for the player.</summary>
    string place => "";

    /// <summary>How many values could be read of a damaged store; null of a sound one.</summary>
    int? numRescued => null;

    /// <summary>Asks for everything set so far to be written soon; never waits for the disk.</summary>
    void flush();
}
