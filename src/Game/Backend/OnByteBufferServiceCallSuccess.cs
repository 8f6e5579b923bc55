/*
 * Takes a reply's raw bytes when a byte-buffer call succeeds.
 */
namespace Vantor;

public delegate void OnByteBufferServiceCallSuccess(byte[] bytes);
