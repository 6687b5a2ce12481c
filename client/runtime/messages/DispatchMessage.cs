/*
 * Pairs a queued message with its connection id, 0 for the client's own.
 */
using core;

namespace client;

public record DispatchMessage(Message msg, int senderId);
